using VornEngine;

namespace ServerData;

/// <summary>What all items have in common: their levels and ranks, what raising them costs, and the curves of their stats.</summary>
public sealed class CItemsConfig
{
    public const int ItemsCount = 9;
    public const int MaxRank = 6;
    public const int LevelsPerRank = 10;

    /// <summary>The ingots that lead from a rank to the next one, from rank 1 on.</summary>
    private static readonly int[] RankUpIngots = [45, 181, 733, 2960, 11958];

    private readonly CValueConfig levelUpOrePrice =
        new CFormulaValueConfig(level => CMath.Pow(1.083f, level) * CGameValuesConfig.Currencies.OrePerHc / 9, 0, 0);

    public static int MaxItemLevel => MaxRank * LevelsPerRank;

    public CCoefMultiplicativeValueConfig DefaultHealthScaling => CDefaultScalings.Health;
    public CCoefMultiplicativeValueConfig DefaultDamageScaling => CDefaultScalings.Damage;
    public CCoefCAdditiveValueConfig DefaultDefenseScaling => CDefaultScalings.Defense;
    public CCoefCAdditiveValueConfig DefaultCritChanceScaling => CDefaultScalings.CritChance;
    public CCoefCAdditiveValueConfig DefaultCritDamageScaling => CDefaultScalings.CritDamage;
    public CCoefCAdditiveValueConfig DefaultSpeedScaling => CDefaultScalings.Speed;
    public CCoefCAdditiveValueConfig DefaultAccuracyScaling => CDefaultScalings.Accuracy;
    public CCoefCAdditiveValueConfig DefaultResistanceScaling => CDefaultScalings.Resistance;

    public ICoefValueConfig GetDefaultItemScaling(EAttributeId attribute) => attribute switch
    {
        EAttributeId.Damage => DefaultDamageScaling,
        EAttributeId.Defense => DefaultDefenseScaling,
        EAttributeId.Health => DefaultHealthScaling,
        EAttributeId.Speed => DefaultSpeedScaling,
        EAttributeId.CritChance => DefaultCritChanceScaling,
        EAttributeId.CritDamage => DefaultCritDamageScaling,
        EAttributeId.Resistance => DefaultResistanceScaling,
        EAttributeId.Accuracy => DefaultAccuracyScaling,
        _ => throw new ArgumentException($"Neznamy scaling - {attribute}"),
    };

    /// <summary>The price of the next level.</summary>
    public SCurrency[] GetLevelUpPrice(int level) => [new SCurrency(ECurrencyId.Ore, (int)levelUpOrePrice.LevelValue(level))];

    /// <summary>The price of the next rank. There is none from rank 6 on.</summary>
    public SCurrency[] GetRankUpPrice(EItemType itemType, int rank)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(rank, 1);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(rank, MaxRank);
        return [new SCurrency(GetIngot(itemType), RankUpIngots[rank - 1])];
    }

    /// <summary>The ingots that raise the rank of items of a type.</summary>
    public static ECurrencyId GetIngot(EItemType itemType) => itemType switch
    {
        EItemType.Weapon => ECurrencyId.IngotWeapon,
        EItemType.Offhand => ECurrencyId.IngotOffhand,
        EItemType.Helmet => ECurrencyId.IngotHelmet,
        EItemType.Armor => ECurrencyId.IngotArmor,
        EItemType.Pants => ECurrencyId.IngotPants,
        EItemType.Boots => ECurrencyId.IngotBoots,
        EItemType.Gloves => ECurrencyId.IngotGloves,
        EItemType.Ring => ECurrencyId.IngotRing,
        EItemType.Amulet => ECurrencyId.IngotAmulet,
        _ => ECurrencyId.None,
    };
}
