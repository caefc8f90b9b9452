namespace ServerData;

/// <summary>Where a rewarded video is watched. Each placement has a daily limit of its own.</summary>
public enum ERewardedVideoPlacement
{
    None = 0,
    SummonHeroesCommonScroll = 1,
    DoubleFightReward = 2,
    FightVideoEnter = 3,
    SummonHeroesUncommonScroll = 4,
    SummonHeroesRareScroll = 5,
    SummonHeroesEpicScroll = 6,
    ShopGold = 7,
    ShopXpPotion = 8,
    TraderRefreshOffers = 9,
    ShopRandomIngot = 10,
    ClaimPlaytimeReward = 11,
    ClaimHeroPassReward = 12,
    RefreshArenaEnemies = 13,
    ArenaVideoEnter = 14,
    ClaimQuestReward = 15,
    ClaimLeaguePassReward = 16,
    StreakProtection = 17,
    TreasureMap = 18,
    GrandRitual = 19,
    TraderMysteryOffer = 20,
    TraderDailyVideoReward = 21,
    TEST = 999999,
}
