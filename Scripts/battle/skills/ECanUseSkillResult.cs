namespace Client;

/// <summary>Why a skill can be used, or not. The player is told by number.</summary>
public enum ECanUseSkillResult
{
    None = 0,
    CanUse = 1,

    /// <summary>Also for a skill that is used up.</summary>
    Cooldown = 2,

    /// <summary>It acts by itself.</summary>
    NotUsableSkill = 3,

    /// <summary>After a move only the first skill is left.</summary>
    UsedMovement = 4,

    CannotMove = 5,
}
