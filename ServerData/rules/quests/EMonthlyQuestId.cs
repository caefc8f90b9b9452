/*
 * Keys the monthly quests in CQuestsConfig, with numbers that hold for this enum alone:
 * LevelUpHeroXTimes is 7 here and 3 among the daily ids, so never cast from one to the other.
 */
namespace ServerData;

/// <summary>Names one monthly quest each.</summary>
public enum EMonthlyQuestId
{
    None = 0,
    CompleteAllDailyQuestsXTimes = 1,
    SummonHeroXTimes = 2,
    RankUpHeroToRank5 = 3,
    /// <summary>
    /// Its quest has a count of 0, being about the other monthly quests.
    /// </summary>
    ClaimAllMonthlyRewards = 4,
    RankUpItemToRank6 = 5,
    CompleteProgressionQuestXTimes = 6,
    LevelUpHeroXTimes = 7,
    PlayMultiBattle = 8,
    BuyXTimesOfferInTrader = 9,
    SpendXGoldInTrader = 10,
    WinPvpBattleInArenaWithLeastStreak1x = 11,
    WinPvpBattleInArenaWithLeastStreak1_5x = 12,
    WinPvpBattleInArenaWithLeastStreak2x = 13,
    WinPvpBattleInArenaWithLeastStreak2_5x = 14,
    WinPvpBattleInArenaWithLeastStreak3x = 15,
    PlayXTimesArenaBattle = 16,
    IncreaseAnyBonusInRespectMenu = 17,
    AdvanceOrKeepHighestDivision = 18,
}
