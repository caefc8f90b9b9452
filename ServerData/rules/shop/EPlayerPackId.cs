namespace ServerData;

/// <summary>Packs that are offered to a player for a limited time.</summary>
public enum EPlayerPackId
{
    None = 0,
    StarterPackStandard1 = 1,
    WeeklyPack = 2,
    MonthlyPack = 3,
    PromotionalWeeklyPack = 4,
    StarterPackStandard2 = 5,
    StarterPackAdvanced1 = 6,
    StarterPackAdvanced2 = 7,
}
