using Engine;
using ServerData;
using static Client.CAnalytics;
using static ServerData.CHeroRespect;

namespace Client;

/// <summary>Buys lasting bonuses for the heroes of an affinity. The player has them at once, while the server is told.</summary>
public sealed class CRespectBuyer(CPlayer player, CServerHits serverHits, CPlayTimeCounter playTimeCounter)
{
    /// <summary>Not told yet: of purchases that travel as one only the last one hears of it.</summary>
    private bool isMissionComplete;

    /// <summary>In this order everything is bought.</summary>
    public static IReadOnlyList<EAffinity> Affinities { get; } = [EAffinity.Fire, EAffinity.Air, EAffinity.Water, EAffinity.Aether];

    /// <inheritdoc cref="Affinities"/>
    public static IReadOnlyList<EAttribute> Attributes { get; } =
    [
        EAttribute.Hp, EAttribute.Defense, EAttribute.Attack, EAttribute.CritDamage, EAttribute.CritRate, EAttribute.Accuracy, EAttribute.Resistance,
        EAttribute.Speed, EAttribute.AffinityBonus,
    ];

    /// <summary>Aether has no advantage over other affinities that a bonus could sharpen.</summary>
    public static bool IsForSale(EAffinity affinity, EAttribute attribute) => (affinity, attribute) != (EAffinity.Aether, EAttribute.AffinityBonus);

    /// <returns>The part of a hero's own value that comes on top.</returns>
    public static float GetBonus(EAffinity affinity, EAttribute attribute, int level) =>
        ((affinity, attribute) == (EAffinity.Aether, EAttribute.Attack)
            ? CGameValuesConfig.LeagueRespectBonusDamageValueAetherAffinity
            : CGameValuesConfig.LeagueRespectBonusValue).LevelValue(level);

    /// <param name="level">The one before the purchase.</param>
    public static ServerData.CCurrencyPrice GetPrice(int level) => CGameValuesConfig.LeagueRespectBonusValuePrice.GetCurrencyPriceByValueConfig(level);

    public int GetLevel(EAffinity affinity, EAttribute attribute) => player.LeagueRespectLevels.LeagueRespectLevels[affinity][attribute];

    /// <summary>A bonus that the player could have for the lowest price is still missing.</summary>
    public bool IsAnyMissing() =>
        player.PlayerCurrencies.HasEnoughCurrencies([GetPrice(0).Currency])
        && Affinities.Any(affinity => Attributes.Any(attribute => IsForSale(affinity, attribute) && GetLevel(affinity, attribute) == 0));

    /// <summary>Gives the next level of a bonus, which has been paid.</summary>
    public void Upgrade(EAffinity affinity, EAttribute attribute) => Give([new CLeagueBuyRespectBonusHitRecord(affinity, attribute)]);

    /// <summary>Buys as many levels as there are points for, the cheapest first.</summary>
    /// <param name="start">Where the points fly from.</param>
    public void SpendAll(Transform? start)
    {
        var (levels, total) = Plan();
        var price = new SCurrency(ECurrencyId.RespectPoint, total);
        if (levels.Count > 0 && player.PlayerCurrencies.TryToSpendCurrencies(ECurrencyChangedSource.LeagueRespectPoints, start, null, [price]))
            Give(levels);
    }

    private (List<CLeagueBuyRespectBonusHitRecord> Levels, int Total) Plan()
    {
        var points = player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.RespectPoint);
        var total = 0;
        var bonuses = (from attribute in Attributes from affinity in Affinities where IsForSale(affinity, attribute) select (affinity, attribute)).ToArray();
        var planned = Array.ConvertAll(bonuses, bonus => GetLevel(bonus.affinity, bonus.attribute));
        for (var level = 0; level < CGameValuesConfig.LeagueMaxRespectBonusLevel; level++)
        {
            var price = GetPrice(level).Currency.Value;
            for (var i = 0; i < bonuses.Length; i++)
            {
                if (planned[i] != level)
                    continue;
                if (total + price > points)
                    return (List(), total);

                planned[i]++;
                total += price;
            }
        }
        return (List(), total);

        List<CLeagueBuyRespectBonusHitRecord> List() =>
        [
            .. bonuses.SelectMany((bonus, i) => Enumerable.Repeat(
                new CLeagueBuyRespectBonusHitRecord(bonus.affinity, bonus.attribute), planned[i] - GetLevel(bonus.affinity, bonus.attribute))),
        ];
    }

    private void Give(List<CLeagueBuyRespectBonusHitRecord> levels)
    {
        foreach (var level in levels)
        {
            player.LeagueRespectLevels.LeagueRespectLevels[level.Affinity][level.Attribute]++;
            isMissionComplete |= player.Count(CDeeds.RespectBought(level.Affinity));
        }

        serverHits.Hit<CLeagueBuyRespectBonusHitRequest, CLeagueBuyRespectBonusHitResponse>(new(levels, playTimeCounter.GetTotalPlayTimeSeconds()))
            .SuccessCallback(_ =>
            {
                player.ReportMission(isMissionComplete);
                isMissionComplete = false;
            })
            .Go();
    }
}
