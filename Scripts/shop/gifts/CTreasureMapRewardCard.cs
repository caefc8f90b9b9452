/*
 * Adds to the common offer card what the treasure map needs: its video placement, a marker that
 * also waits for the map to be unlocked, and a claim through the gift claimer.
 */
using ServerData;

namespace Client;

/// <summary>One gift on the treasure map.</summary>
public sealed class CTreasureMapRewardCard : CBaseOfferCard
{
    private CGiftClaimer giftClaimer = null!;

    public override ERewardedVideoPlacement RewardedVideoPlacement => ERewardedVideoPlacement.TreasureMap;

    public override bool CanShowMarker() => base.CanShowMarker() && Player.LevelProgress.IsTreasureMapUnlocked;

    public override void TryClaimReward()
    {
        if (!CanClaimReward())
            return;

        giftClaimer.ClaimFromTreasureMap(Reward);
        // A claim can change which step is next, so all cards are redrawn and not this one alone.
        Menu.RefreshRewards();
    }

    private void Ctor(CGiftClaimer giftClaimer) => this.giftClaimer = giftClaimer;
}
