using static ServerData.CRewardWords;
using static ServerData.ECurrencyId;

namespace ServerData;

/// <summary>
/// The quests of the day, the week, the month and of events. The server decides who gets which, and names them by id.
/// </summary>
public sealed class CQuestsConfig
{
    private const int MaxLevel = CPlayerLevelConfig.MaxPlayerLevel;

    private readonly Dictionary<EDailyQuestId, CDailyQuestConfig> dailyQuestConfigDictionary = [];
    private readonly Dictionary<EWeeklyQuestId, CWeeklyQuestConfig> weeklyQuestConfigDictionary = [];
    private readonly Dictionary<EMonthlyQuestId, CMonthlyQuestConfig> monthlyQuestConfigDictionary = [];
    private readonly Dictionary<ESpecialQuestId, CSpecialQuestConfig> specialQuestConfigDictionary = [];

    public CQuestsConfig()
    {
        AddDailyQuestConfig(EDailyQuestId.CompleteAllDailyQuests, 0, [Currency(Hc, 5)], 0, MaxLevel);
        AddDailyQuestConfig(EDailyQuestId.SpendGemsAtShop, 1, [Currency(Hc, 2)], 5, MaxLevel);
        AddDailyQuestConfig(EDailyQuestId.BuyXTimesOfferInTrader, 5, [Currency(ScrollCommon, 2)], 3, MaxLevel);
        AddDailyQuestConfig(EDailyQuestId.SummonHeroXTimes, 5, [Currency(HeroXpPotion, 2)], 0, MaxLevel);
        AddDailyQuestConfig(EDailyQuestId.LevelUpHeroXTimes, 5, [Currency(Ore, 2_000)], 5, MaxLevel);
        AddDailyQuestConfig(EDailyQuestId.LevelUpItemXTimes, 5, [Currency(IngotRandom, 200)], 12, MaxLevel);
        AddDailyQuestConfig(EDailyQuestId.PlayCampaignGamesXTimes, 5, [Currency(ArenaEnergy, 2)], 0, MaxLevel);
        AddDailyQuestConfig(EDailyQuestId.PlayXTimesArenaBattle, 5, [Currency(Energy, 2)], 8, MaxLevel);
        AddDailyQuestConfig(EDailyQuestId.PlayMultiBattle, 10, [Currency(Gold, 20_000)], 22, MaxLevel);
        AddDailyQuestConfig(EDailyQuestId.UnlockHeroPassReward, 1, [Currency(Energy, 2)], 9, MaxLevel);

        AddWeeklyQuestConfig(EWeeklyQuestId.ClaimAllWeeklyRewards, 0, [Currency(ScrollRare, 1)], 0, MaxLevel);
        AddWeeklyQuestConfig(EWeeklyQuestId.CompleteAllDailyQuestsXTimes, 6, [Currency(Hc, 15)], 0, MaxLevel);
        AddWeeklyQuestConfig(EWeeklyQuestId.SpendXGoldInTrader, 500_000, [Currency(ScrollUncommon, 2)], 0, MaxLevel);
        AddWeeklyQuestConfig(EWeeklyQuestId.SummonHeroXTimes, 50, [Currency(Ambrosia3Rank, 1)], 0, MaxLevel);
        AddWeeklyQuestConfig(EWeeklyQuestId.RankUpHeroToRank4, 1, [Currency(IngotRandom, 1_500)], 0, MaxLevel);
        AddWeeklyQuestConfig(EWeeklyQuestId.RankUpItemXTimes, 5, [Currency(Ore, 15_000)], 0, MaxLevel);
        AddWeeklyQuestConfig(EWeeklyQuestId.IncreaseAnyBonusInRespectMenu, 1, [Currency(ArenaEnergy, 15)], 0, MaxLevel);
        AddWeeklyQuestConfig(EWeeklyQuestId.PlayMultiBattle, 110, [Currency(Gold, 150_000)], 22, MaxLevel);
        AddWeeklyQuestConfig(EWeeklyQuestId.UnlockHeroPassReward, 10, [Currency(Energy, 15)], 0, MaxLevel);
        AddWeeklyQuestConfig(EWeeklyQuestId.CompleteProgressionQuestXTimes, 1, [Currency(Hc, 15)], 0, MaxLevel - 1);

        AddMonthlyQuestConfig(EMonthlyQuestId.ClaimAllMonthlyRewards, 0, [Currency(ScrollEpic, 1)], 0, MaxLevel);
        AddMonthlyQuestConfig(EMonthlyQuestId.CompleteAllDailyQuestsXTimes, 30, [Currency(Hc, 50)], 0, MaxLevel);
        // Two rewards, so that each becomes an ingot of its own kind.
        AddMonthlyQuestConfig(
            EMonthlyQuestId.RankUpHeroToRank5, 1, [Currency(IngotRandom, 2_500), Currency(IngotRandom, 2_500)], 0, MaxLevel);
        AddMonthlyQuestConfig(EMonthlyQuestId.RankUpItemToRank6, 1, [Currency(Ambrosia3Rank, 3)], 0, MaxLevel);
        AddMonthlyQuestConfig(EMonthlyQuestId.AdvanceOrKeepHighestDivision, 1, [new CRespectCurrencyReward(0.2f)], 0, MaxLevel);
        AddMonthlyQuestConfig(EMonthlyQuestId.CompleteProgressionQuestXTimes, 6, [Currency(Hc, 50)], 0, MaxLevel - 1);
    }

    public List<CDailyQuestConfig> DailyQuestConfigs { get; } = [];
    public List<CWeeklyQuestConfig> WeeklyQuestConfigs { get; } = [];
    public List<CMonthlyQuestConfig> MonthlyQuestConfigs { get; } = [];
    public List<CSpecialQuestConfig> SpecialQuestConfigs { get; } = [];

    public void AddDailyQuestConfig(EDailyQuestId id, int taskCount, IReward[] rewards, int minPlayerLevel, int maxPlayerLevel) =>
        Add(id, new(id, taskCount, rewards, minPlayerLevel, maxPlayerLevel), dailyQuestConfigDictionary, DailyQuestConfigs);

    public void AddWeeklyQuestConfig(EWeeklyQuestId id, int taskCount, IReward[] rewards, int minPlayerLevel, int maxPlayerLevel) =>
        Add(id, new(id, taskCount, rewards, minPlayerLevel, maxPlayerLevel), weeklyQuestConfigDictionary, WeeklyQuestConfigs);

    public void AddMonthlyQuestConfig(EMonthlyQuestId id, int taskCount, IReward[] rewards, int minPlayerLevel, int maxPlayerLevel) =>
        Add(id, new(id, taskCount, rewards, minPlayerLevel, maxPlayerLevel), monthlyQuestConfigDictionary, MonthlyQuestConfigs);

    public void AddSpecialQuestConfig(ESpecialQuestId id, int taskCount, IReward[] rewards, int minPlayerLevel, int maxPlayerLevel) =>
        Add(id, new(id, taskCount, rewards, minPlayerLevel, maxPlayerLevel), specialQuestConfigDictionary, SpecialQuestConfigs);

    public CDailyQuestConfig GetDailyQuestConfig(EDailyQuestId id) => dailyQuestConfigDictionary[id];

    public CWeeklyQuestConfig GetWeeklyQuestConfig(EWeeklyQuestId id) => weeklyQuestConfigDictionary[id];

    public CMonthlyQuestConfig GetMonthlyQuestConfig(EMonthlyQuestId id) => monthlyQuestConfigDictionary[id];

    public CSpecialQuestConfig GetSpecialQuestConfig(ESpecialQuestId id) => specialQuestConfigDictionary[id];

    private static void Add<TId, TQuest>(TId id, TQuest quest, Dictionary<TId, TQuest> byId, List<TQuest> inOrder) where TId : notnull
    {
        byId.Add(id, quest);
        inOrder.Add(quest);
    }
}
