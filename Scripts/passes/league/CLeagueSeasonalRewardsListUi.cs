/*
 * Shows the rewards of one category, place by place, from the top. Those of the local category are
 * worked out from the league's config and the player's division, and those of others are taken
 * from the config as they stand.
 */
using ServerData;
using static ServerData.CSeasonalRewardsConfig;

namespace Client;

/// <summary>The places of a ranking, each with what it brings at the end of the season.</summary>
public sealed class CLeagueSeasonalRewardsListUi : CPoolableScrollRect<CLeagueSeasonalRewardPoolableItem, CSeasonalRewardConfig>
{
    private CPlayer player = null!;

    public override CScrollRectStrategy ScrollRectStrategy { get; } = new CVerticalTopToDownScrollRectStrategy();

    public void Show(ECategory category)
    {
        ReturnAllOwned();
        SetContentItems([.. category == ECategory.Local ? RewardsOfLeague() : CGameValuesConfig.LeagueSeasonalRewards.GetRewards(category)]);
        scrollRect.NormalizedPosition = new(0, 1);
    }

    private IEnumerable<CSeasonalRewardConfig> RewardsOfLeague()
    {
        var leagues = CGameValuesConfig.LeaguesConfig;
        // Ranks count from 0 and places from 1, so rank 0 becomes place 1. The distribution only
        // gives the number of places here; the amount comes from GetLeagueRespectReward.
        return leagues.LeagueRewardDistribution.Select((_, rank) => new CSeasonalRewardConfig(
            rank + 1, rank + 1, [new ServerData.CCurrencyReward(new SCurrency(ECurrencyId.RespectPoint, leagues.GetLeagueRespectReward(rank, player.League.Division)))]));
    }

    private void Ctor(CPlayer player) => this.player = player;
}
