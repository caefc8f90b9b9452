namespace ServerData;

/// <summary>
/// The way to every table of the rules. A table is built when it is first asked for and then stays; it may ask for others
/// while it is built. All of this runs on one thread.
/// </summary>
public static class CGameValuesConfig
{
    public const int LeagueMaxRespectBonusLevel = 20;

    /// <summary>The part of a hero's base stat that a respect bonus of a level adds to it.</summary>
    public static readonly CValueConfig LeagueRespectBonusValue =
        new CAdditiveValueConfig(0, 0, 0).AddLevelIncrement(1, 0.05f);

    /// <summary>The same for the damage of heroes of the affinity <see cref="EAffinity.Aether"/>.</summary>
    public static readonly CValueConfig LeagueRespectBonusDamageValueAetherAffinity =
        new CAdditiveValueConfig(0, 0, 0).AddLevelIncrement(1, 0.065f);

    /// <summary>What the next level of a respect bonus costs, by its present level.</summary>
    public static readonly CValueConfigCurrencyPrice LeagueRespectBonusValuePrice =
        new(ECurrencyId.RespectPoint, new CMultiplicativeValueConfig(5, 0, 0).AddLevelMultiplicator(1, 2));

    /// <summary>The ingots that fit one slot. Seeded draws pick from this array, so its order is part of the rules.</summary>
    public static readonly ECurrencyId[] ParticularIngots =
    [
        ECurrencyId.IngotAmulet,
        ECurrencyId.IngotArmor,
        ECurrencyId.IngotBoots,
        ECurrencyId.IngotGloves,
        ECurrencyId.IngotHelmet,
        ECurrencyId.IngotOffhand,
        ECurrencyId.IngotPants,
        ECurrencyId.IngotRing,
        ECurrencyId.IngotWeapon,
    ];

    /// <summary>The experience that a hero of a rank gives when another one consumes it.</summary>
    public static readonly CValueConfig XpPerHero = new CFormulaValueConfig(rank => (float)Math.Pow(2, rank - 1) * 6000, 0, 0);

    public const int XpPotionXp = 10000;

    /// <summary>The player's wallet when the tutorial comes to the first summoning.</summary>
    public static readonly Dictionary<ECurrencyId, int> TutorialFirstSummonCurrencies = new()
    {
        [ECurrencyId.Gold] = 0,
        [ECurrencyId.ScrollUncommon] = 2,
        [ECurrencyId.ScrollRare] = 1,
    };

    public static readonly Dictionary<ECurrencyId, int> TutorialSecondSummonCurrencies = new()
    {
        [ECurrencyId.ScrollUncommon] = 2,
    };

    public static readonly ETutorialSequenceId[] TutorialOrder =
    [
        ETutorialSequenceId.FirstFight,
        ETutorialSequenceId.FirstSummoning,
        ETutorialSequenceId.AffinityTutorial,
        ETutorialSequenceId.FirstLevelUp,
        ETutorialSequenceId.ShowCompleteNotification,
        ETutorialSequenceId.SecondLevelUp,
        ETutorialSequenceId.SecondSummoning,
        ETutorialSequenceId.RankUp,
    ];

    private static CCurrenciesConfig? currencies;
    private static CFightConfig? fight;
    private static CHeroesConfig? heroes;
    private static CRaritiesConfig? rarities;
    private static CBuffsConfig? buffs;
    private static CItemsConfig? items;
    private static CSkillsConfig? skills;

    public static CCurrenciesConfig Currencies => currencies ??= new CCurrenciesConfig();
    public static CFightConfig Fight => fight ??= new CFightConfig();
    public static CHeroesConfig Heroes => heroes ??= new CHeroesConfig();
    public static CRaritiesConfig Rarities => rarities ??= new CRaritiesConfig();
    public static CBuffsConfig Buffs => buffs ??= new CBuffsConfig();
    public static CItemsConfig Items => items ??= new CItemsConfig();
    public static CSkillsConfig Skills => skills ??= new CSkillsConfig();
}
