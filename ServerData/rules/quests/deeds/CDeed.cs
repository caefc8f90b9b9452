namespace ServerData;

/// <summary>Something that a player has done, and which counters it moves. <see cref="CDeeds"/> lists all of them.</summary>
public sealed class CDeed
{
    public IReadOnlyList<EDailyQuestId> Daily { get; init; } = [];
    public IReadOnlyList<EWeeklyQuestId> Weekly { get; init; } = [];
    public IReadOnlyList<EMonthlyQuestId> Monthly { get; init; } = [];

    /// <summary>How much it is worth for each of these quests.</summary>
    public int Count { get; init; } = 1;

    /// <summary>How much it is worth for a mission; null if the mission asks for something else.</summary>
    public Func<CProgressionQuestConfig, int?> Mission { get; init; } = _ => null;

    /// <summary>How much it is worth for a quest of the hero pass, or 0.</summary>
    public Func<CBaseHeroPassQuestConfig, int> HeroPass { get; init; } = _ => 0;
}
