using VornEngine;

namespace ServerData;

/// <summary>
/// All heroes, and the rules by which they grow. Seeded draws pick from the lists of heroes, so the order of the table is
/// part of the rules.
/// </summary>
public sealed class CHeroesConfig
{
    public const int MaxHeroSkillsCount = 7;
    public const int LevelsPerRank = 10;
    public const int MaxRank = 6;

    /// <summary>So many heroes can another one consume at a time.</summary>
    public const int MaxFoodHeroes = 5;

    /// <summary>The level of the opponent that a hero's power is measured against.</summary>
    public const int TEST_ENEMY_COMPARE_LEVEL = 60;

    /// <summary>With so many heroes a player gets no further ones.</summary>
    public const int MaxPlayerHeroesSlots = 50;

    public const EHeroId PreregistrationHeroReward = EHeroId.AishaTheLustProvoker;

    public static readonly CValueCoef DefaultCoef = new(1, 1);

    private const float ArbitraryPowerReduction = 100000;

    private readonly List<CHeroConfig> heroesList = [];
    private readonly Dictionary<EHeroId, CHeroConfig> heroDictionary = [];
    private readonly List<CHeroConfig> summonableHeroesList = [];
    private readonly Dictionary<EHeroRarity, List<CHeroConfig>> summonableHeroesDictionary = [];

    public CHeroesConfig()
    {
        foreach (var row in CHeroTable.Summonable)
            AddSummonableHero(row.Create());

        foreach (var row in CHeroTable.Others)
            AddHero(row.Create());
    }

    /// <summary>Everybody who can fight, bosses included, in the order of the table.</summary>
    public IReadOnlyList<CHeroConfig> AllHeroes => heroesList;

    /// <summary>Heroes with their ranks and levels.</summary>
    public (EHeroId Hero, int Rank, int Level)[] StartingHeroIds { get; } =
    [
        (EHeroId.Marcigold, 4, 40),
        (EHeroId.GuardianOfLight, 4, 40),
        (EHeroId.MasterMeteorite, 4, 40),
    ];

    /// <summary>What the summonings of the tutorial bring, one after the other.</summary>
    public EHeroId[] TutorialSummonedHeroIds { get; } =
        [EHeroId.Witch, EHeroId.WarHound, EHeroId.Valkyrie, EHeroId.Yeti, EHeroId.Samurai];

    /// <summary>The first summoning with a scroll of these rarities brings one of these heroes.</summary>
    public Dictionary<EScrollRarity, EHeroId[]> FirstSummonHeroIds { get; } = new()
    {
        [EScrollRarity.Epic] =
        [
            EHeroId.Axe,
            EHeroId.Brumthor,
            EHeroId.Roushan,
            EHeroId.Traish,
            EHeroId.Altherot,
            EHeroId.IngeniousMasterChef,
            EHeroId.Sleard,
            EHeroId.Manfred,
            EHeroId.LobragTheDestructor,
            EHeroId.Zeradiz,
        ],
    };

    public CValueConfig XpForLevel { get; } = new CFormulaValueConfig(level => 1800 * CMath.Pow(1.09f, level - 2), 0, 0);

    /// <summary>The steps to the next rank, by the present one.</summary>
    public Dictionary<int, CUpgradeRankConfig> UpgradeRankConfigs { get; } =
        Enumerable.Range(1, MaxRank).ToDictionary(rank => rank, rank => new CUpgradeRankConfig(rank, foodCount: rank, goldCost: 0));

    public CCoefMultiplicativeValueConfig DefaultHealthScaling => CDefaultScalings.Health;
    public CCoefMultiplicativeValueConfig DefaultDamageScaling => CDefaultScalings.Damage;
    public CCoefCAdditiveValueConfig DefaultDefenseScaling => CDefaultScalings.Defense;
    public CCoefCAdditiveValueConfig DefaultCritChanceScaling => CDefaultScalings.CritChance;
    public CCoefCAdditiveValueConfig DefaultCritDamageScaling => CDefaultScalings.CritDamage;
    public CCoefCAdditiveValueConfig DefaultSpeedScaling => CDefaultScalings.Speed;
    public CCoefCAdditiveValueConfig DefaultAccuracyScaling => CDefaultScalings.Accuracy;
    public CCoefCAdditiveValueConfig DefaultResistanceScaling => CDefaultScalings.Resistance;

    public CHeroConfig GetHeroConfig(EHeroId pHeroId) => heroDictionary[pHeroId];

    public int GetStartLevelByRank(int rank) => (LevelsPerRank * rank) - LevelsPerRank;
    public int GetMaxLevelByRank(int rank) => LevelsPerRank * rank;
    public int GetStartRankByRarity(EHeroRarity heroRarity) => (int)heroRarity;

    /// <summary>The table's own list, in the order of the table.</summary>
    public List<CHeroConfig> GetSummonableHeroConfigs(EHeroRarity rarity)
    {
        if (summonableHeroesDictionary.TryGetValue(rarity, out var heroes))
            return heroes;

        CDebug.LogError($"SummonableHeroesDictionary does not have rarity {rarity}!");
        return [];
    }

    /// <summary>The table's own list, in the order of the table.</summary>
    public List<CHeroConfig> GetAllSummonableHeroes() => summonableHeroesList;

    /// <summary>Levels cost only what the hero consumes.</summary>
    public IPrice GetLevelUpPrice(
        int fromLevel, int toLevel, IEnumerable<(EHeroId Hero, int Level)> consumedHeroes, int xpPotionsCount, int xpNectarCount) =>
        new CEmptyPrice();

    public CCombinedPrice GetLevelUpFullPrice(
        int fromLevel, int toLevel, IEnumerable<(EHeroId Hero, int Level)> consumedHeroes, int xpPotionsCount, int xpNectarCount) =>
        new([
            GetLevelUpPrice(fromLevel, toLevel, consumedHeroes, xpPotionsCount, xpNectarCount),
            new CCurrencyPrice(new SCurrency(ECurrencyId.HeroXpPotion, xpPotionsCount)),
            new CCurrencyPrice(new SCurrency(ECurrencyId.HeroXpNectar, xpNectarCount)),
        ]);

    /// <summary>Ranks cost only what the hero consumes.</summary>
    public IPrice GetRankUpPrice(int newRank, IEnumerable<int> heroUIds, int countAmbrosiaItems) => new CEmptyPrice();

    public CCombinedPrice GetRankUpFullPrice(int newRank, IEnumerable<int> heroUIds, int countAmbrosiaItems) =>
        new([
            GetRankUpPrice(newRank, heroUIds, countAmbrosiaItems),
            countAmbrosiaItems >= 1 ? new CCurrencyPrice(new SCurrency(GetAmbrosia(newRank), countAmbrosiaItems)) : new CEmptyPrice(),
        ]);

    /// <summary>
    /// One number for how strong a hero is. It fights an imaginary opponent with average stats and items: defence counts
    /// against the opponent's attack, resistance against its accuracy, and accuracy, for heroes with harmful buffs, against
    /// its resistance. Client and server compare the result, so the order of the operations is part of the rules.
    /// </summary>
    public static float GetHeroPower(
        float health,
        float speed,
        float damage,
        float critChance,
        float critDamage,
        float defence,
        float accuracy,
        float resistance,
        EHeroRarity rarity,
        float debuffRating)
    {
        var heroes = CGameValuesConfig.Heroes;
        var items = CGameValuesConfig.Items;

        var attack = health * speed * damage;
        var crit = (Math.Min(critChance, 1) * critDamage) + 1;

        var debuff = accuracy / (Compared(heroes.DefaultResistanceScaling) + accuracy + Compared(items.DefaultResistanceScaling));
        debuff = (debuff * debuffRating) + 1;

        var power = debuff * (attack * crit);
        power *= 1.1f;
        power *= CGameValuesConfig.Rarities.GetRarityConfig(rarity).PowerCoef;
        power /= 1 - (defence / (Compared(heroes.DefaultDefenseScaling) + defence + Compared(items.DefaultDefenseScaling)));
        power /= 1 - (resistance / (Compared(heroes.DefaultAccuracyScaling) + resistance + Compared(items.DefaultAccuracyScaling)));
        return power / ArbitraryPowerReduction;

        static float Compared(CCoefCAdditiveValueConfig scaling) => scaling.LevelValue(TEST_ENEMY_COMPARE_LEVEL, DefaultCoef);
    }

    /// <summary>Lessons may go beyond the limit.</summary>
    /// <param name="count">How many heroes shall come at once.</param>
    public static bool HasRoomFor(int count, int countOwned, bool isLesson) => isLesson || countOwned + count <= MaxPlayerHeroesSlots;

    /// <summary>The ambrosia that takes the place of a hero of the rank; none for the first and the last.</summary>
    public static ECurrencyId GetAmbrosia(int rank) => rank switch
    {
        2 => ECurrencyId.Ambrosia2Rank,
        3 => ECurrencyId.Ambrosia3Rank,
        4 => ECurrencyId.Ambrosia4Rank,
        5 => ECurrencyId.Ambrosia5Rank,
        _ => ECurrencyId.None,
    };

    private void AddSummonableHero(CHeroConfig config)
    {
        AddHero(config);
        if (!summonableHeroesDictionary.TryGetValue(config.Rarity, out var heroes))
            summonableHeroesDictionary.Add(config.Rarity, heroes = []);
        heroes.Add(config);
        summonableHeroesList.Add(config);
    }

    private void AddHero(CHeroConfig config)
    {
        heroDictionary.Add(config.Id, config);
        heroesList.Add(config);
    }

    public sealed class CUpgradeRankConfig(int rank, int foodCount, int goldCost)
    {
        public int Rank { get; } = rank;

        /// <summary>How many heroes, or ambrosia in their place, the step consumes.</summary>
        public int FoodCount { get; } = foodCount;

        public SCurrency Cost { get; } = new(ECurrencyId.Gold, goldCost);
    }
}
