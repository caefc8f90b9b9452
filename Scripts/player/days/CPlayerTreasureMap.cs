/*
 * Runs the general offer chain over the configured treasure map rewards, which are fetched once,
 * on construction.
 */
using ServerData;

namespace Client;

/// <summary>The player's way along today's treasure map.</summary>
public sealed class CPlayerTreasureMap() : CPlayerOfferChain(CGameValuesConfig.TreasureMapConfig.GetRewards())
{
    public bool IsAllRewardsClaimed => IsFinished;

    public void SetupTransportData(CTreasureMapTransportData data) => Setup(data.CurrentRewardIndex, data.IsAllRewardsClaimed);
}
