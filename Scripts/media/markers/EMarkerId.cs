namespace Client;

/// <summary>What a marker says about its target.</summary>
public enum EMarkerId
{
    None = 0,

    /// <summary>The hero's affinity has the advantage.</summary>
    Good = 1,

    Neutral = 2,
    Bad = 3,

    /// <summary>A place, not a fighter.</summary>
    Position = 4,
}
