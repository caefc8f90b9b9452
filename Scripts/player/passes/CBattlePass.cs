using ServerData;

namespace Client;

/// <summary>The hero pass: the rewards of a season and the quests of each day. Every connection brings a new one.</summary>
public sealed class CBattlePass
{
    private readonly CPlayer player;

    public CBattlePass(CPlayer player, CAnalytics analytics, IReward.Factory rewardFactory)
    {
        this.player = player;
        HeroPassRewards = new CHeroPassRewards(player, rewardFactory);
        HeroPassQuests = new CHeroPassQuests(player, analytics, this, rewardFactory);
    }

    public CHeroPassRewards HeroPassRewards { get; }
    public CHeroPassQuests HeroPassQuests { get; }

    public void SetupTransportData(CBattlePassTransportData data)
    {
        HeroPassRewards.SetupTransportData(data.PassRewards);
        HeroPassQuests.SetupTransportData(data.HeroPassQuests);
    }

    public void UnlockPremium(bool isExtraPremium)
    {
        HeroPassRewards.UnlockPremium(isExtraPremium);
        HeroPassQuests.RefreshMaxCountTasks();
    }

    /// <summary>Begins the track anew. The quests stay, but those for owners of the premium pass close.</summary>
    public void ResetsProgress()
    {
        HeroPassRewards.ResetProgress();
        HeroPassQuests.RefreshMaxCountTasks();
    }

    /// <summary>Begins the present season, if the player's last one has ended.</summary>
    public bool TryBeginSeason()
    {
        var season = player.HeroPassSeason;
        if (season.GetRemainingTimeToRefreshIsSeconds() > 0)
            return false;

        while (season.GetRemainingTimeToRefreshIsSeconds() <= 0)
            season.UpdateSeason();
        ResetsProgress();
        player.NoticeMarkerController.ShowMarker(EMenuMarkerId.HeroPassRewardsRefreshed);
        return true;
    }
}
