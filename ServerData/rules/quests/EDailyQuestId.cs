/*
 * Keys the daily quests in CQuestsConfig, where an id leads to a quest only after it has been
 * added.
 */
namespace ServerData;

/// <summary>Names one daily quest each.</summary>
public enum EDailyQuestId
{
    /// <summary>
    /// The default value of the enum. The constructor of CQuestsConfig adds no quest for it, so
    /// looking it up throws.
    /// </summary>
    None = 0,
    CompleteAllDailyQuests = 1,
    SummonHeroXTimes = 2,
    LevelUpHeroXTimes = 3,
    PlayCampaignGamesXTimes = 4,
    LevelUpItemXTimes = 5,
    PlayMultiBattle = 6,
    BuyXTimesOfferInTrader = 7,
    SpendXGoldInTrader = 8,
    WinPvpBattleInArenaWithLeastStreak1x = 9,
    WinPvpBattleInArenaWithLeastStreak1_5x = 10,
    WinPvpBattleInArenaWithLeastStreak2x = 11,
    WinPvpBattleInArenaWithLeastStreak2_5x = 12,
    WinPvpBattleInArenaWithLeastStreak3x = 13,
    PlayXTimesArenaBattle = 14,
    IncreaseAnyBonusInRespectMenu = 15,
    UnlockHeroPassReward = 16,
    SpendGemsAtShop = 17,
}
