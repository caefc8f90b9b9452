using ServerData;

namespace Client;

/// <summary>The player's way along today's treasure map, whose gifts are taken one after the other.</summary>
public sealed class CPlayerTreasureMap
{
    private readonly CTreasureMapConfig config = CGameValuesConfig.TreasureMapConfig;

    /// <summary>The next gift. Stays on the last one when that has been taken.</summary>
    public int CurrentOfferIndex { get; private set; }

    public bool IsAllRewardsClaimed { get; private set; }

    public int CountOffers => config.CountOffers;
    public bool IsAtLastOffer => CurrentOfferIndex == CountOffers - 1;

    public void SetupTransportData(CTreasureMapTransportData data) =>
        (CurrentOfferIndex, IsAllRewardsClaimed) = (data.CurrentRewardIndex, data.IsAllRewardsClaimed);

    public IReadOnlyList<CBaseOfferConfig> GetOffers() => config.GetRewards();

    public bool CanClaimFirstReward() => CurrentOfferIndex == 0;

    public void ClaimCurrentReward()
    {
        if (IsAtLastOffer)
            IsAllRewardsClaimed = true;
        else
            CurrentOfferIndex++;
    }

    /// <summary>A new day begins.</summary>
    public void ResetProgress() => (CurrentOfferIndex, IsAllRewardsClaimed) = (0, false);
}
