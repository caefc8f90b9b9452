namespace ServerData;

/// <summary>Dungeons of one affinity each that open on fixed weekdays.</summary>
public sealed class CAffinityDungeonsConfig
{
}
