namespace Client;

/// <summary>Where the effect of a skill appears.</summary>
public enum EVisualTarget
{
    None = 0,
    Caster = 1,
    Target = 2,

    /// <summary>Between the two sides.</summary>
    Middle = 3,

    CasterTeam = 4,
    TargetTeam = 5,
    EveryTarget = 6,
}
