namespace Client;

/// <summary>Whether a hero has grown, or why not.</summary>
public enum EHeroUpgradeResult
{
    Done,

    /// <summary>It joins the player only later.</summary>
    HeroCannotBeUsed,

    NothingGiven,
    NotEnoughGiven,
    PlayerLevelTooLow,

    /// <summary>It has not reached the last level of its rank, or there is no higher rank.</summary>
    CannotRankUp,

    /// <summary>The player does not own what shall be given.</summary>
    CannotPay,
}
