using ServerData;

namespace Client;

/// <summary>The season of the hero pass. The server names it; the game goes on to the next one by itself.</summary>
public sealed class CHeroPassSeason(CPlayer player)
{
    public int ActualSeason { get; private set; }

    /// <summary>In unix seconds.</summary>
    public long SeasonEndTime { get; private set; }

    /// <summary>Negative once the season has ended.</summary>
    public long GetRemainingTimeToRefreshIsSeconds() => SeasonEndTime - CTime.UnixTimestamp();

    public void SetupTransportData(CSeasonTransportData data)
    {
        (ActualSeason, SeasonEndTime) = (data.ActualSeason, data.SeasonEndTime);
        if (data.IsSeasonRefreshed)
            player.NoticeMarkerController.ShowMarker(EMenuMarkerId.HeroPassRewardsRefreshed);
    }

    public void UpdateSeason()
    {
        ActualSeason++;
        SeasonEndTime += CSeasonsConfig.HeroPassSeasonDurationInSecs;
    }
}
