namespace Client;

/// <summary>What can have appeared since the player last looked. The numbers stand in the player's file.</summary>
public enum EMenuMarkerId
{
    None = 0,
    FreeTraderOffersRefresh = 1,
    NewDailyQuests = 2,
    NewDailyHeroPassQuests = 3,
    HeroPassRewardsRefreshed = 4,
    LeaguePassRefreshRewards = 5,
}
