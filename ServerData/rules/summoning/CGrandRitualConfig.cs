namespace ServerData;

/// <summary>A chain of scrolls that are claimed one after the other.</summary>
public sealed class CGrandRitualConfig
{
}
