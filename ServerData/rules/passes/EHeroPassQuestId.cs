namespace ServerData;

/// <summary>What a quest of the hero pass asks for. Several quests share a kind.</summary>
public enum EHeroPassQuestId
{
    None = 0,
    PlayStage = 1,
    GetPlayTimeReward = 2,
    BuyOfferInTrader = 3,
    CompleteAllQuests = 4,
    WatchRewardedVideo = 5,
    LevelUpItem = 6,
    WinPvpBattleInArenaWithLeastStreak = 7,
    IncreaseBonusInRespectMenu = 8,
    CompleteDailyQuests = 9,
    UnlockPassReward = 10,
    BuyShopOffer = 11,
    GetHeroRarity = 12,
    GetCountStarsInGameMode = 13,
    RankUpItem = 14,
    LevelUpHero = 15,
    RankUpHero = 16,
    WinPvpBattleWithoutLosses = 17,
    GetHigherPlaceInLeagueRanking = 18,
}
