/*
 * Lays out the login rewards by day and finds the one for a given day. The constructor adds a
 * first sequence by hand and fills three more from one shared set of categories.
 * AddDailyRewardsSequence checks each sequence through FindFault and inserts it in order of days,
 * so stored sequences never overlap. TryGetDailyReward first finds the sequence of the day, then
 * takes either its final reward or the entry at the day's offset.
 */
using VornEngine;
using static ServerData.CRewardWords;
using static ServerData.ECurrencyId;

namespace ServerData;

/// <summary>
/// What a player gets for each day of coming back. The days form sequences, and the last day of each gives something big.
/// </summary>
public sealed class CDailyRewardsConfig
{
    /// <summary>Ascending by their days.</summary>
    private readonly List<SDailyRewardsSequence> sequences = [];

    public CDailyRewardsConfig()
    {
        // Seven days need six rewards here, as the seventh day gives the final one.
        AddDailyRewardsSequence(new SDailyRewardsSequence(1, 7,
        [
            Currency(Gold, 50_000), Currency(Gold, 100_000), Currency(ScrollRare, 1), new CNoAdsReward(28_800),
            Currency(Ambrosia3Rank, 3), Currency(ScrollRare, 1),
        ], new CHeroReward(EHeroId.Sprator), EDailyRewardsFinalRewardCustomIconId.Sprator));

        // The later sequences go on with the same cycle.
        var cycle = Category(
            Category(Currency(Gold, 100_000), Currency(Hc, 10), Currency(Energy, 10), Currency(MultiBattle, 10), Currency(ArenaEnergy, 10)),
            Category(Currency(ScrollCommon, 9), Currency(HeroXpPotion, 10), Currency(Ambrosia2Rank, 3), Currency(ScrollUncommon, 1)),
            Category(Currency(Ore, 10_000)).AddSubcategory(Category(
                Category(Currency(IngotWeapon, 1_000), Currency(IngotGloves, 1_000), Currency(IngotRing, 1_000)),
                Category(Currency(IngotArmor, 1_000), Currency(IngotPants, 1_000), Currency(IngotHelmet, 1_000)),
                Category(Currency(IngotOffhand, 1_000), Currency(IngotBoots, 1_000), Currency(IngotAmulet, 1_000)))));
        // Fills days 8 to 29 with 22 rewards, and day 30 gives the final one. All three calls draw
        // from the same cycle object, so the turns carry on from one sequence to the next and the
        // order of these calls matters.
        AddCycle(cycle, 8, 30);
        AddCycle(cycle, 31, 60);
        AddCycle(cycle, 61, 90);
    }

    /// <summary>False for a day after the last sequence.</summary>
    public bool TryGetDailyRewardsSequence(int day, out SDailyRewardsSequence sequence)
    {
        // At most one sequence can match, since overlapping ones are refused.
        foreach (var candidate in sequences)
        {
            if (day < candidate.FirstDay || day > candidate.LastDay)
                continue;

            sequence = candidate;
            return true;
        }

        // The default value has no reward list, so callers may use the sequence only after a true
        // result.
        sequence = default;
        return false;
    }

    /// <summary>
    /// Gives false and null for a day outside all sequences, be it before the first, after the last
    /// or in a gap.
    /// </summary>
    public bool TryGetDailyReward(int day, out IReward? reward)
    {
        reward = null;
        if (!TryGetDailyRewardsSequence(day, out var sequence))
            return false;

        // The last day has no entry in DailyRewards, so it must be tested first. In the sequence 1
        // to 7, day 3 reads index 2, while day 7 would read index 6 of a list of six.
        reward = day == sequence.LastDay ? sequence.FinalReward : sequence.DailyRewards[day - sequence.FirstDay].Reward;
        return true;
    }

    /// <summary>Refuses a sequence that does not fit its own days or those of another.</summary>
    public void AddDailyRewardsSequence(SDailyRewardsSequence sequence)
    {
        // A faulty sequence is logged and left out. A good one goes in after those that end before
        // it starts: with 1 to 7 and 31 to 60 stored, 8 to 30 gets index 1.
        if (FindFault(sequence) is { } fault)
            CDebug.LogError(fault);
        else
            sequences.Insert(sequences.Count(earlier => earlier.LastDay < sequence.FirstDay), sequence);
    }

    /// <summary>Null for a sequence that can be added.</summary>
    private string? FindFault(SDailyRewardsSequence sequence)
    {
        // Comes first, because a reversed range would make the expected count below negative.
        if (sequence.LastDay < sequence.FirstDay)
            return "Zadana sekvence ma chybne nastaveny rozsah zacatku a konce sekvence:"
                + $"\n\t- Prvni den: {sequence.FirstDay}\n\t- Posledni den: {sequence.LastDay}";

        // One less than the number of days, as the final reward is passed separately: days 1 to 7
        // expect 6, a single day expects 0.
        var expected = sequence.LastDay - sequence.FirstDay;
        if (sequence.DailyRewards.Count != expected)
            return "Zadana sekvence ma chybny pocet daily rewards (Final reward se nepocita):"
                + $"\n\t- Ocekavany pocet: {expected}\n\t- Obdrzeny pocet: {sequence.DailyRewards.Count}";

        foreach (var other in sequences)
        {
            // Both ends belong to a range, so sharing one day is already a clash: 7 to 10 meets 1
            // to 7, since 7 <= 7 and 1 <= 10.
            if (sequence.FirstDay <= other.LastDay && other.FirstDay <= sequence.LastDay)
                return "Rozsah nove pridavane sekvence zasahuje do jine jiz existujici sekvence:"
                    + $"\n\t- Jiz existujici sekvence:\n\t\t- Prvni den: {other.FirstDay}\n\t\t- Posledni den: {other.LastDay}"
                    + $"\n\t- Nove pridavana sekvence:\n\t\t- Prvni den: {sequence.FirstDay}\n\t\t- Posledni den: {sequence.LastDay}";
        }
        return null;
    }

    /// <summary>
    /// Draws one reward for each day before lastDay, which matches the count FindFault expects.
    /// Each draw moves the shared cycle on.
    /// </summary>
    private void AddCycle(CDailyRewardsRewardsCategory cycle, int firstDay, int lastDay)
    {
        var rewards = new List<IReward>();
        for (var day = firstDay; day < lastDay; day++)
            rewards.Add(cycle.GetNextReward().Reward);
        AddDailyRewardsSequence(new SDailyRewardsSequence(
            firstDay, lastDay, rewards, Currency(ScrollEpic, 1), EDailyRewardsFinalRewardCustomIconId.EpicScroll));
    }

    private static CDailyRewardsRewardsCategory Category(params IReward[] rewards)
    {
        var category = new CDailyRewardsRewardsCategory();
        foreach (var reward in rewards)
            category.AddReward(reward);
        return category;
    }

    /// <summary>
    /// Groups categories instead of rewards, which lets turns be nested.
    /// </summary>
    private static CDailyRewardsRewardsCategory Category(params CDailyRewardsRewardsCategory[] subcategories)
    {
        var category = new CDailyRewardsRewardsCategory();
        foreach (var subcategory in subcategories)
            category.AddSubcategory(subcategory);
        return category;
    }

    /// <summary>The rewards of several days in a row.</summary>
    public readonly struct SDailyRewardsSequence(
        int firstDay, int lastDay, List<IReward> rewards, IReward finalReward,
        EDailyRewardsFinalRewardCustomIconId finalRewardCustomIcon)
    {
        public int FirstDay { get; } = firstDay;
        /// <summary>
        /// Inclusive; this day gives FinalReward.
        /// </summary>
        public int LastDay { get; } = lastDay;

        /// <summary>One for each day but the last.</summary>
        public List<CDailyRewardConfig> DailyRewards { get; } =
            [.. rewards.Select((reward, index) => new CDailyRewardConfig(firstDay + index, reward))];

        /// <summary>What the last day gives.</summary>
        public IReward FinalReward { get; } = finalReward;

        public EDailyRewardsFinalRewardCustomIconId FinalRewardCustomIcon { get; } = finalRewardCustomIcon;
    }

    /// <summary>Rewards that take turns while the days are filled.</summary>
    public sealed class CDailyRewardsRewardsCategory : CRewardsCategory<CDailyRewardsRewardsCategory, CDailyRewardsReward>
    {
        /// <summary>
        /// Wraps the plain reward in the entry type the generic base works with.
        /// </summary>
        public CDailyRewardsRewardsCategory AddReward(IReward reward) => AddReward(new CDailyRewardsReward(reward));
    }

    /// <summary>
    /// Derives from the entry class nested in the closed generic base, which ties such entries to
    /// this kind of category.
    /// </summary>
    public sealed class CDailyRewardsReward(IReward reward)
        : CRewardsCategory<CDailyRewardsRewardsCategory, CDailyRewardsReward>.CReward
    {
        public IReward Reward { get; } = reward;
    }
}
