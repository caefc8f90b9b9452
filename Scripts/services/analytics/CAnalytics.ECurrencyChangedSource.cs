/*
 * Lists the reasons that CurrencyChanged sends along with each change of a currency, so that
 * analytics can tell where it was earned or spent. The members have fixed numbers, so a new one
 * can be added without shifting the others.
 */
namespace Client;

public partial class CAnalytics
{
    /// <summary>Why a player has more or less of something.</summary>
    public enum ECurrencyChangedSource
    {
        None = 0,
        HeroSummon = 1,
        Fight = 2,
        Shop = 3,
        Trader = 4,
        Quest = 5,
        CampaignProgressReward = 6,
        ItemDungeonsProgressReward = 7,
        CampaignStarsReward = 8,
        ItemDungeonsStarsReward = 9,
        RegenerateEnergy = 10,
        HeroLevelUp = 11,
        HeroRankUp = 12,
        NotEnoughEnergy = 13,
        PlayTimeReward = 14,
        PlayerLevelUp = 15,
        ItemLevelUp = 16,
        ItemRankUp = 17,
        Mission = 18,
        /// <summary>
        /// Lost experience has reasons of its own, here for levelling up and below for fights,
        /// apart from HeroLevelUp and Fight.
        /// </summary>
        HeroLevelUpXpLost = 19,
        FightXpLost = 20,
        MultiBattleFight = 21,
        PlayTimeVideoReward = 22,
        DailyReward = 23,
        HeroPassRewards = 24,
        HeroPassQuests = 25,
        ClaimPurchase = 26,
        ArenaRefreshEnemies = 27,
        LeagueRespectPoints = 28,
        LeaguePassRewards = 29,
        LeagueEnd = 30,
        StarterPack = 31,
        ProtectArenaStreak = 32,
        TreasureMap = 33,
        WeeklyPack = 34,
        MonthlyPack = 35,
        PromotionalWeeklyPack = 36,
        /// <summary>
        /// The two refreshes are numbered from 10000, well apart from the reasons above, which run
        /// without gaps up to 36 and can grow without a collision.
        /// </summary>
        MidnightRefreshCurrencies = 10000,
        ConnectRefreshCurrencies = 10001,
    }
}
