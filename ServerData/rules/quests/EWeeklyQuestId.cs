/*
 * Identifies the weekly quests that the deeds in CDeeds can move.
 */
namespace ServerData;

/// <summary>Names one weekly quest each.</summary>
public enum EWeeklyQuestId
{
    None = 0,
    CompleteAllDailyQuestsXTimes = 1,
    SummonHeroXTimes = 2,
    RankUpHeroToRank4 = 3,
    ClaimAllWeeklyRewards = 4,
    RankUpItemXTimes = 5,
    CompleteProgressionQuestXTimes = 6,
    LevelUpHeroXTimes = 7,
    PlayMultiBattle = 8,
    BuyXTimesOfferInTrader = 9,
    SpendXGoldInTrader = 10,
    /// <summary>
    /// The five streak values must stay consecutive and ascending: CDeeds.ArenaFightWon adds 0 to 4
    /// to this one to reach the others.
    /// </summary>
    WinPvpBattleInArenaWithLeastStreak1x = 11,
    WinPvpBattleInArenaWithLeastStreak1_5x = 12,
    WinPvpBattleInArenaWithLeastStreak2x = 13,
    WinPvpBattleInArenaWithLeastStreak2_5x = 14,
    WinPvpBattleInArenaWithLeastStreak3x = 15,
    PlayXTimesArenaBattle = 16,
    IncreaseAnyBonusInRespectMenu = 17,
    UnlockHeroPassReward = 18,
}
