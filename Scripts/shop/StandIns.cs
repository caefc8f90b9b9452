using ServerData;

namespace Client;

// What the player asks of the shop, before it is there. Whoever brings one of these classes deletes it here.

public sealed class CPlayerTreasureMap
{
    public int CurrentRewardIndex { get; private set; }
    public bool IsAllRewardsClaimed { get; private set; }

    public bool CanClaimFirstReward() => CurrentRewardIndex == 0;

    public void SetupTransportData(CTreasureMapTransportData data) =>
        (CurrentRewardIndex, IsAllRewardsClaimed) = (data.CurrentRewardIndex, data.IsAllRewardsClaimed);

    public void ResetProgress() => (CurrentRewardIndex, IsAllRewardsClaimed) = (0, false);
}
