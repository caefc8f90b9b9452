/*
 * Maps ranges of final places to rewards, separately for each category. The constructor fills the
 * table through AddSeasonalReward, which keeps the ranges of a category from overlapping, so a
 * place matches at most one entry. GetRewards hands the entries out in the order in which they
 * were added.
 */
using VornEngine;
using static ServerData.ECurrencyId;

namespace ServerData;

/// <summary>
/// What a season gives at its end. A player's own league is missing here: its rewards follow from the division.
/// </summary>
public sealed class CSeasonalRewardsConfig
{
    private readonly Dictionary<ECategory, List<CSeasonalRewardConfig>> seasonalRewards = [];

    public CSeasonalRewardsConfig()
    {
        AddSeasonalReward(ECategory.Country, 1, 1, Currencies(new(Gold, 255_000), new(Hc, 20)));
        AddSeasonalReward(ECategory.Country, 2, 2, Currencies(new(Gold, 99_000), new(Hc, 10)));
        AddSeasonalReward(ECategory.Country, 3, 3, Currencies(new(Gold, 255_000), new(Hc, 5)));
        // The type is spelled out because a lone new(...) would be taken for the params array
        // itself and not compile.
        AddSeasonalReward(ECategory.Country, 4, 5, Currencies(new SCurrency(Gold, 255_000)));
        AddSeasonalReward(ECategory.Country, 6, 10, Currencies(new SCurrency(Gold, 255_000)));
        AddSeasonalReward(ECategory.Country, 11, 15, Currencies(new SCurrency(Gold, 255_000)));
        AddSeasonalReward(ECategory.Country, 16, 20, Currencies(new SCurrency(Gold, 255_000)));
    }

    /// <summary>
    /// Only Country gets rewards in the constructor; for the others GetRewards is empty until some
    /// are added.
    /// </summary>
    public enum ECategory
    {
        None = 0,
        Local = 1,
        Country = 2,
        Global = 3,
    }

    /// <summary>Refuses places that already have a reward.</summary>
    public void AddSeasonalReward(ECategory category, int minPlacement, int maxPlacement, IReward[] rewards)
    {
        // A refused range is only logged, not thrown, so its places stay without a reward and the
        // caller goes on.
        if (maxPlacement < minPlacement)
        {
            CDebug.LogError(
                "Hodnota minPlacement nemuze byt vetsi nez hodnota maxPlacement!\n"
                + $"-minPlacement: {minPlacement}\n-maxPlacement: {maxPlacement}");
            return;
        }

        if (!seasonalRewards.TryGetValue(category, out var ranges))
            seasonalRewards.Add(category, ranges = []);

        // Two ranges overlap when each starts no later than the other ends. Against 4 to 5, a new
        // 5 to 8 is refused, while 6 to 10 passes because 6 is beyond 5.
        var taken = ranges.Find(range => range.MinPlacement <= maxPlacement && minPlacement <= range.MaxPlacement);
        if (taken != null)
        {
            CDebug.LogError(
                "Placement vkladaneho rewardu zasahuje do placementu jiz existujiciho rewardu!\n- Jiz existujici reward:\n"
                + $"\t-MinPlacement: {taken.MinPlacement}\n\t-MaxPlacement: {taken.MaxPlacement}\n"
                + $"- Vkladany reward:\n\t-minPlacement: {minPlacement}\n\t-maxPlacement: {maxPlacement}\n");
            return;
        }

        ranges.Add(new CSeasonalRewardConfig(minPlacement, maxPlacement, rewards));
    }

    public IEnumerable<CSeasonalRewardConfig> GetRewards(ECategory category) => seasonalRewards.GetValueOrDefault(category) ?? [];

    private static IReward[] Currencies(params SCurrency[] currencies) => [.. currencies.Select(currency => new CCurrencyReward(currency))];
}
