using Quellrun.Server;
using VornEngine;

namespace ServerData;

/// <summary>
/// The way to every table of the rules. A table is built when it is first asked for and then stays; it may ask for others
/// while it is built. Curves remember how they were last asked, so each thread has tables of its own: the game and the
/// local server calculate side by side in one process without disturbing each other.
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
    public static readonly CValueConfig XpPerHero = new CFormulaValueConfig(rank => CMath.Pow(2, rank - 1) * 6000, 0, 0);

    public const int XpPotionXp = 10000;

    /// <summary>The player's wallet when the tutorial comes to the first summoning.</summary>
    public static readonly Dictionary<ECurrencyId, int> TutorialFirstSummonCurrencies = new()
    {
        [ECurrencyId.Gold] = 0,
        [ECurrencyId.ScrollUncommon] = 2,
        [ECurrencyId.ScrollRare] = 1,
    };

    /// <summary>Each of those scrolls brings a fixed hero.</summary>
    public static int CountFirstTutorialHeroes => TutorialFirstSummonCurrencies.Values.Sum();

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

    [ThreadStatic] private static CCurrenciesConfig? currencies;
    [ThreadStatic] private static CFightConfig? fight;
    [ThreadStatic] private static CHeroesConfig? heroes;
    [ThreadStatic] private static CDailyRewardsConfig? dailyRewards;
    [ThreadStatic] private static CSeasonalRewardsConfig? leagueSeasonalRewards;
    [ThreadStatic] private static CLeaguePassRewardsConfig? leaguePassRewards;
    [ThreadStatic] private static CDivisionsConfig? divisions;
    [ThreadStatic] private static CReviewScreeningsConfig? reviewScreenings;
    [ThreadStatic] private static CNativeReviewsConfig? nativeReviews;
    [ThreadStatic] private static CCustomReviewsConfig? cutomReviews;
    [ThreadStatic] private static CRaritiesConfig? rarities;
    [ThreadStatic] private static CBuffsConfig? buffs;
    [ThreadStatic] private static CItemsConfig? items;
    [ThreadStatic] private static CTutorialConfig? tutorialConfig;
    [ThreadStatic] private static CCampaignConfig? campaign;
    [ThreadStatic] private static CItemDungeonsConfig? itemDungeons;
    [ThreadStatic] private static CArenaConfig? arenaConfig;
    [ThreadStatic] private static CSkillsConfig? skills;
    [ThreadStatic] private static CQuestsConfig? quests;
    [ThreadStatic] private static CAffinityDungeonsConfig? affinityDungeons;
    [ThreadStatic] private static CProductsConfig? products;
    [ThreadStatic] private static CScrollsConfig? scrolls;
    [ThreadStatic] private static CShopOffersConfig? shopOffers;
    [ThreadStatic] private static CPlayTimeRewardsConfig? playTimeRewardsConfig;
    [ThreadStatic] private static CTraderOffersConfig? traderOffersConfig;
    [ThreadStatic] private static CPlayerLevelConfig? playerLevelConfig;
    [ThreadStatic] private static CProgressionQuestsConfig? progressionQuestsConfig;
    [ThreadStatic] private static CBattlePassConfig? battlePassConfig;
    [ThreadStatic] private static CLeaguesConfig? leaguesConfig;
    [ThreadStatic] private static CShopPacksConfig? shopPacksConfig;
    [ThreadStatic] private static CContextualPricingConfig? contextualPricingConfig;
    [ThreadStatic] private static CTreasureMapConfig? treasureMapConfig;
    [ThreadStatic] private static CGrandRitualConfig? grandRitualConfig;

    public static CCurrenciesConfig Currencies => currencies ??= new CCurrenciesConfig();
    public static CFightConfig Fight => fight ??= new CFightConfig();
    public static CHeroesConfig Heroes => heroes ??= new CHeroesConfig();
    public static CDailyRewardsConfig DailyRewards => dailyRewards ??= new CDailyRewardsConfig();
    public static CSeasonalRewardsConfig LeagueSeasonalRewards => leagueSeasonalRewards ??= new CSeasonalRewardsConfig();
    public static CLeaguePassRewardsConfig LeaguePassRewards => leaguePassRewards ??= new CLeaguePassRewardsConfig(Divisions);
    public static CDivisionsConfig Divisions => divisions ??= new CDivisionsConfig();
    public static CReviewScreeningsConfig ReviewScreenings => reviewScreenings ??= new CReviewScreeningsConfig();
    public static CNativeReviewsConfig NativeReviews => nativeReviews ??= new CNativeReviewsConfig();
    public static CCustomReviewsConfig CutomReviews => cutomReviews ??= new CCustomReviewsConfig();
    public static CRaritiesConfig Rarities => rarities ??= new CRaritiesConfig();
    public static CBuffsConfig Buffs => buffs ??= new CBuffsConfig();
    public static CItemsConfig Items => items ??= new CItemsConfig();
    public static CTutorialConfig TutorialConfig => tutorialConfig ??= new CTutorialConfig();
    public static CCampaignConfig Campaign => campaign ??= new CCampaignConfig();
    public static CItemDungeonsConfig ItemDungeons => itemDungeons ??= new CItemDungeonsConfig();
    public static CArenaConfig ArenaConfig => arenaConfig ??= new CArenaConfig();
    public static CSkillsConfig Skills => skills ??= new CSkillsConfig();
    public static CQuestsConfig Quests => quests ??= new CQuestsConfig();
    public static CAffinityDungeonsConfig AffinityDungeons => affinityDungeons ??= new CAffinityDungeonsConfig();
    public static CProductsConfig Products => products ??= new CProductsConfig();
    public static CScrollsConfig Scrolls => scrolls ??= new CScrollsConfig();
    public static CShopOffersConfig ShopOffers => shopOffers ??= new CShopOffersConfig();
    public static CPlayTimeRewardsConfig PlayTimeRewardsConfig => playTimeRewardsConfig ??= new CPlayTimeRewardsConfig();
    public static CTraderOffersConfig TraderOffersConfig => traderOffersConfig ??= new CTraderOffersConfig();
    public static CPlayerLevelConfig PlayerLevelConfig => playerLevelConfig ??= new CPlayerLevelConfig();
    public static CProgressionQuestsConfig ProgressionQuestsConfig => progressionQuestsConfig ??= new CProgressionQuestsConfig();
    public static CBattlePassConfig BattlePassConfig => battlePassConfig ??= new CBattlePassConfig();
    public static CLeaguesConfig LeaguesConfig => leaguesConfig ??= new CLeaguesConfig();
    public static CShopPacksConfig ShopPacksConfig => shopPacksConfig ??= new CShopPacksConfig();
    public static CContextualPricingConfig ContextualPricingConfig => contextualPricingConfig ??= new CContextualPricingConfig();
    public static CTreasureMapConfig TreasureMapConfig => treasureMapConfig ??= new CTreasureMapConfig();
    public static CGrandRitualConfig GrandRitualConfig => grandRitualConfig ??= new CGrandRitualConfig();
}
