/*
 * Sets up the quests of each period and keeps them twice: in a dictionary for look-up by id and in
 * a list that holds the order in which they were added. The constructor fills the daily, weekly
 * and monthly ones, while special quests come only through AddSpecialQuestConfig. Every public Add
 * method builds the config and passes it to the private Add, which keeps list and dictionary in
 * step. The level limits are only stored here: neither the lists nor the getters filter by them,
 * so the caller has to compare them with the player's level.
 */
using static ServerData.CRewardWords;
using static ServerData.ECurrencyId;

namespace ServerData;

/// <summary>
/// The quests of the day, the week, the month and of events. The server decides who gets which, and names them by id.
/// </summary>
public sealed class CQuestsConfig
{
    /// <summary>
    /// A constant, because the Add methods use it as a default argument.
    /// </summary>
    private const int MaxLevel = CPlayerLevelConfig.MaxPlayerLevel;

    private readonly Dictionary<EDailyQuestId, CDailyQuestConfig> dailyQuestConfigDictionary = [];
    private readonly Dictionary<EWeeklyQuestId, CWeeklyQuestConfig> weeklyQuestConfigDictionary = [];
    private readonly Dictionary<EMonthlyQuestId, CMonthlyQuestConfig> monthlyQuestConfigDictionary = [];
    private readonly Dictionary<ESpecialQuestId, CSpecialQuestConfig> specialQuestConfigDictionary = [];

    public CQuestsConfig()
    {
        // The count of 0 marks a quest about the other quests of its period, as CTaskConfig
        // explains; the same goes for the two ClaimAll quests below.
        AddDailyQuestConfig(EDailyQuestId.CompleteAllDailyQuests, 0, [Currency(Hc, 5)]);
        AddDailyQuestConfig(EDailyQuestId.SpendGemsAtShop, 1, [Currency(Hc, 2)], minPlayerLevel: 5);
        AddDailyQuestConfig(EDailyQuestId.BuyXTimesOfferInTrader, 5, [Currency(ScrollCommon, 2)], minPlayerLevel: 3);
        AddDailyQuestConfig(EDailyQuestId.SummonHeroXTimes, 5, [Currency(HeroXpPotion, 2)]);
        AddDailyQuestConfig(EDailyQuestId.LevelUpHeroXTimes, 5, [Currency(Ore, 2_000)], minPlayerLevel: 5);
        AddDailyQuestConfig(EDailyQuestId.LevelUpItemXTimes, 5, [Currency(IngotRandom, 200)], minPlayerLevel: 12);
        AddDailyQuestConfig(EDailyQuestId.PlayCampaignGamesXTimes, 5, [Currency(ArenaEnergy, 2)]);
        AddDailyQuestConfig(EDailyQuestId.PlayXTimesArenaBattle, 5, [Currency(Energy, 2)], minPlayerLevel: 8);
        AddDailyQuestConfig(EDailyQuestId.PlayMultiBattle, 10, [Currency(Gold, 20_000)], minPlayerLevel: 22);
        AddDailyQuestConfig(EDailyQuestId.UnlockHeroPassReward, 1, [Currency(Energy, 2)], minPlayerLevel: 9);

        AddWeeklyQuestConfig(EWeeklyQuestId.ClaimAllWeeklyRewards, 0, [Currency(ScrollRare, 1)]);
        AddWeeklyQuestConfig(EWeeklyQuestId.CompleteAllDailyQuestsXTimes, 6, [Currency(Hc, 15)]);
        // Counts the gold spent and not the purchases, hence the large number.
        AddWeeklyQuestConfig(EWeeklyQuestId.SpendXGoldInTrader, 500_000, [Currency(ScrollUncommon, 2)]);
        AddWeeklyQuestConfig(EWeeklyQuestId.SummonHeroXTimes, 50, [Currency(Ambrosia3Rank, 1)]);
        AddWeeklyQuestConfig(EWeeklyQuestId.RankUpHeroToRank4, 1, [Currency(IngotRandom, 1_500)]);
        AddWeeklyQuestConfig(EWeeklyQuestId.RankUpItemXTimes, 5, [Currency(Ore, 15_000)]);
        AddWeeklyQuestConfig(EWeeklyQuestId.IncreaseAnyBonusInRespectMenu, 1, [Currency(ArenaEnergy, 15)]);
        AddWeeklyQuestConfig(EWeeklyQuestId.PlayMultiBattle, 110, [Currency(Gold, 150_000)], minPlayerLevel: 22);
        AddWeeklyQuestConfig(EWeeklyQuestId.UnlockHeroPassReward, 10, [Currency(Energy, 15)]);
        // Ends one level below the highest, so a player at the maximum level falls outside its
        // range. The monthly quest of this name does the same.
        AddWeeklyQuestConfig(EWeeklyQuestId.CompleteProgressionQuestXTimes, 1, [Currency(Hc, 15)], maxPlayerLevel: MaxLevel - 1);

        AddMonthlyQuestConfig(EMonthlyQuestId.ClaimAllMonthlyRewards, 0, [Currency(ScrollEpic, 1)]);
        AddMonthlyQuestConfig(EMonthlyQuestId.CompleteAllDailyQuestsXTimes, 30, [Currency(Hc, 50)]);
        // Two rewards, so that each becomes an ingot of its own kind.
        AddMonthlyQuestConfig(EMonthlyQuestId.RankUpHeroToRank5, 1, [Currency(IngotRandom, 2_500), Currency(IngotRandom, 2_500)]);
        AddMonthlyQuestConfig(EMonthlyQuestId.RankUpItemToRank6, 1, [Currency(Ambrosia3Rank, 3)]);
        // A fifth of the respect reward of the player's division, so its worth is not a fixed
        // amount.
        AddMonthlyQuestConfig(EMonthlyQuestId.AdvanceOrKeepHighestDivision, 1, [new CRespectCurrencyReward(0.2f)]);
        AddMonthlyQuestConfig(EMonthlyQuestId.CompleteProgressionQuestXTimes, 6, [Currency(Hc, 50)], maxPlayerLevel: MaxLevel - 1);
    }

    /// <summary>
    /// The lists and dictionaries are created by initializers, which run before the constructor
    /// body, so it can already add to them. Add quests through the methods below: one put straight
    /// into a list would not be found by its id.
    /// </summary>
    public List<CDailyQuestConfig> DailyQuestConfigs { get; } = [];
    public List<CWeeklyQuestConfig> WeeklyQuestConfigs { get; } = [];
    public List<CMonthlyQuestConfig> MonthlyQuestConfigs { get; } = [];
    public List<CSpecialQuestConfig> SpecialQuestConfigs { get; } = [];

    /// <summary>
    /// Without limits given, the range runs from 0 to the maximum level and so leaves out no level.
    /// </summary>
    public void AddDailyQuestConfig(EDailyQuestId id, int taskCount, IReward[] rewards, int minPlayerLevel = 0, int maxPlayerLevel = MaxLevel) =>
        Add(id, new(id, taskCount, rewards, minPlayerLevel, maxPlayerLevel), dailyQuestConfigDictionary, DailyQuestConfigs);

    public void AddWeeklyQuestConfig(EWeeklyQuestId id, int taskCount, IReward[] rewards, int minPlayerLevel = 0, int maxPlayerLevel = MaxLevel) =>
        Add(id, new(id, taskCount, rewards, minPlayerLevel, maxPlayerLevel), weeklyQuestConfigDictionary, WeeklyQuestConfigs);

    public void AddMonthlyQuestConfig(EMonthlyQuestId id, int taskCount, IReward[] rewards, int minPlayerLevel = 0, int maxPlayerLevel = MaxLevel) =>
        Add(id, new(id, taskCount, rewards, minPlayerLevel, maxPlayerLevel), monthlyQuestConfigDictionary, MonthlyQuestConfigs);

    public void AddSpecialQuestConfig(ESpecialQuestId id, int taskCount, IReward[] rewards, int minPlayerLevel = 0, int maxPlayerLevel = MaxLevel) =>
        Add(id, new(id, taskCount, rewards, minPlayerLevel, maxPlayerLevel), specialQuestConfigDictionary, SpecialQuestConfigs);

    /// <summary>
    /// Throws KeyNotFoundException for an id that was not added, None included. The other three
    /// getters do the same.
    /// </summary>
    public CDailyQuestConfig GetDailyQuestConfig(EDailyQuestId id) => dailyQuestConfigDictionary[id];

    public CWeeklyQuestConfig GetWeeklyQuestConfig(EWeeklyQuestId id) => weeklyQuestConfigDictionary[id];

    public CMonthlyQuestConfig GetMonthlyQuestConfig(EMonthlyQuestId id) => monthlyQuestConfigDictionary[id];

    public CSpecialQuestConfig GetSpecialQuestConfig(ESpecialQuestId id) => specialQuestConfigDictionary[id];

    private static void Add<TId, TQuest>(TId id, TQuest quest, Dictionary<TId, TQuest> byId, List<TQuest> inOrder) where TId : notnull
    {
        // The dictionary comes first because it throws on an id that is already there. The list is
        // then still untouched, and the two go on holding the same quests.
        byId.Add(id, quest);
        inOrder.Add(quest);
    }
}
