namespace ServerData;

/// <summary>The element of a hero.</summary>
public enum EAffinity
{
    None = 0,
    Fire = 1,
    Air = 2,
    Water = 3,
    Aether = 4,
}
