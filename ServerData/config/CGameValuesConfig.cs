using Quellrun.Server;
using VornEngine;

namespace ServerData;

/// <summary>
/// The way to every table of the rules. A table is built when it is first asked for and then stays; it may ask for others
/// while it is built. Nothing changes it afterwards: the game and the local server read it side by side in one process.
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

    public static CCurrenciesConfig Currencies => Table<CCurrenciesConfig>.Value;
    public static CFightConfig Fight => Table<CFightConfig>.Value;
    public static CHeroesConfig Heroes => Table<CHeroesConfig>.Value;
    public static CDailyRewardsConfig DailyRewards => Table<CDailyRewardsConfig>.Value;
    public static CSeasonalRewardsConfig LeagueSeasonalRewards => Table<CSeasonalRewardsConfig>.Value;
    public static CLeaguePassRewardsConfig LeaguePassRewards => Table<CLeaguePassRewardsConfig>.Value;
    public static CDivisionsConfig Divisions => Table<CDivisionsConfig>.Value;
    public static CReviewScreeningsConfig ReviewScreenings => Table<CReviewScreeningsConfig>.Value;
    public static CNativeReviewsConfig NativeReviews => Table<CNativeReviewsConfig>.Value;
    public static CCustomReviewsConfig CutomReviews => Table<CCustomReviewsConfig>.Value;
    public static CRaritiesConfig Rarities => Table<CRaritiesConfig>.Value;
    public static CBuffsConfig Buffs => Table<CBuffsConfig>.Value;
    public static CItemsConfig Items => Table<CItemsConfig>.Value;
    public static CTutorialConfig TutorialConfig => Table<CTutorialConfig>.Value;
    public static CCampaignConfig Campaign => Table<CCampaignConfig>.Value;
    public static CItemDungeonsConfig ItemDungeons => Table<CItemDungeonsConfig>.Value;
    public static CArenaConfig ArenaConfig => Table<CArenaConfig>.Value;
    public static CSkillsConfig Skills => Table<CSkillsConfig>.Value;
    public static CQuestsConfig Quests => Table<CQuestsConfig>.Value;
    public static CAffinityDungeonsConfig AffinityDungeons => Table<CAffinityDungeonsConfig>.Value;
    public static CProductsConfig Products => Table<CProductsConfig>.Value;
    public static CScrollsConfig Scrolls => Table<CScrollsConfig>.Value;
    public static CShopOffersConfig ShopOffers => Table<CShopOffersConfig>.Value;
    public static CPlayTimeRewardsConfig PlayTimeRewardsConfig => Table<CPlayTimeRewardsConfig>.Value;
    public static CTraderOffersConfig TraderOffersConfig => Table<CTraderOffersConfig>.Value;
    public static CPlayerLevelConfig PlayerLevelConfig => Table<CPlayerLevelConfig>.Value;
    public static CProgressionQuestsConfig ProgressionQuestsConfig => Table<CProgressionQuestsConfig>.Value;
    public static CBattlePassConfig BattlePassConfig => Table<CBattlePassConfig>.Value;
    public static CLeaguesConfig LeaguesConfig => Table<CLeaguesConfig>.Value;
    public static CShopPacksConfig ShopPacksConfig => Table<CShopPacksConfig>.Value;
    public static CContextualPricingConfig ContextualPricingConfig => Table<CContextualPricingConfig>.Value;
    public static CTreasureMapConfig TreasureMapConfig => Table<CTreasureMapConfig>.Value;
    public static CGrandRitualConfig GrandRitualConfig => Table<CGrandRitualConfig>.Value;

    private static class Table<T> where T : new()
    {
        public static readonly T Value = new();
    }
}
