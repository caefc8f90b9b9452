using ServerData;

namespace Client;

/// <summary>The places of a league, each with its respect points.</summary>
public sealed class CLeagueSeasonalRewardsListUi : CPoolableScrollRect<CLeagueSeasonalRewardPoolableItem, int>
{
    public override CScrollRectStrategy ScrollRectStrategy { get; } = new CVerticalTopToDownScrollRectStrategy();

    public void Show(EDivisionId division)
    {
        var leagues = CGameValuesConfig.LeaguesConfig;
        ReturnAllOwned();
        SetContentItems([.. leagues.LeagueRewardDistribution.Select((_, rank) => leagues.GetLeagueRespectReward(rank, division))]);
        scrollRect.NormalizedPosition = new(0, 1);
    }
}
