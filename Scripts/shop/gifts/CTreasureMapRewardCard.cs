using ServerData;
using VornEngine;

namespace Client;

/// <summary>One gift on the treasure map.</summary>
public sealed class CTreasureMapRewardCard : CBaseOfferCard
{
    private CTreasureMapMenu treasureMapMenu = null!;
    private CGiftClaimer giftClaimer = null!;

    public override ERewardedVideoPlacement RewardedVideoPlacement => ERewardedVideoPlacement.TreasureMap;

    private CPlayerTreasureMap Map => Player.TreasureMap;
    private bool IsOpened => treasureMapMenu.MenuState == EMenuState.Opened;

    public void SetDependencies(CTreasureMapMenu menu) => treasureMapMenu = menu;

    public override bool CanShowMarker() => RewardIndex == 0 && Map.CanClaimFirstReward() && IsOpened && Player.LevelProgress.IsTreasureMapUnlocked;

    public override bool CanClaimReward()
    {
        if (Map.CurrentOfferIndex >= RewardIndex)
            return IsActiveCard();

        TooltipManager.GeneralTooltips.MustClaimPreviousReward();
        return false;
    }

    public override bool IsClaimedReward() => RewardIndex < Map.CurrentOfferIndex || Map.IsAllRewardsClaimed;

    public override bool IsActiveCard() => RewardIndex == Map.CurrentOfferIndex && !Map.IsAllRewardsClaimed;

    public override bool CanPulseBuyButton() => IsActiveCard() && IsOpened;

    public override bool CanPulseRewardIcon() => RewardIndex == Map.CountOffers - 1 && !Map.IsAllRewardsClaimed && IsOpened;

    public override void TryClaimReward()
    {
        if (!CanClaimReward())
            return;

        giftClaimer.ClaimFromTreasureMap(Reward);
        treasureMapMenu.RefreshRewards();
    }

    private void Ctor(CGiftClaimer giftClaimer) => this.giftClaimer = giftClaimer;
}
