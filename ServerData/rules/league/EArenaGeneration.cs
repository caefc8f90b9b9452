namespace ServerData;

/// <summary>The sets of power bands from which the server picks arena opponents.</summary>
public enum EArenaGeneration
{
    None = 0,
    Default = 1,
    FirstRefresh = 2,
    FirstDivision = 3,
}
