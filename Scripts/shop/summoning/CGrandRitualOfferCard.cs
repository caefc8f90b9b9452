using ServerData;

namespace Client;

/// <summary>One scroll of the ritual. Whoever takes it summons with it at once.</summary>
public sealed class CGrandRitualOfferCard : CBaseOfferCard
{
    private CGrandRitualMenu grandRitualMenu = null!;
    private CSummoner summoner = null!;

    public override ERewardedVideoPlacement RewardedVideoPlacement => ERewardedVideoPlacement.GrandRitual;

    protected override string VideoWord => Translation.GetText("General.Summon");

    private CPlayerGrandRitual Ritual => Player.GrandRitual;
    private bool IsOpened => grandRitualMenu.MenuState == VornEngine.EMenuState.Opened;

    public void SetDependencies(CGrandRitualMenu menu) => grandRitualMenu = menu;

    public override void Refresh()
    {
        base.Refresh();
        if (Price is CFreePrice)
            BuyButton.OverrideCenteredPriceText($"{Translation.GetText("Free")} {Translation.GetText("General.Summon")}");
    }

    public override bool CanShowMarker() => RewardIndex == 0 && Ritual.CanClaimFirstReward() && IsOpened;

    public override bool CanClaimReward()
    {
        if (Ritual.CurrentOfferIndex < RewardIndex)
        {
            TooltipManager.GeneralTooltips.MustClaimPreviousReward();
            return false;
        }
        if (!summoner.HasRoomFor(1))
        {
            TooltipManager.GeneralTooltips.MaxHeroesCountReached();
            return false;
        }
        return IsActiveCard();
    }

    public override bool IsClaimedReward() => RewardIndex < Ritual.CurrentOfferIndex || Ritual.IsAllOffersBought;

    public override bool IsActiveCard() => RewardIndex == Ritual.CurrentOfferIndex && !Ritual.IsAllOffersBought;

    public override bool CanPulseBuyButton() => IsActiveCard() && IsOpened;

    public override bool CanPulseRewardIcon() => RewardIndex == Ritual.CountOffers - 1 && !Ritual.IsAllOffersBought && IsOpened;

    public override void TryClaimReward()
    {
        if (CanClaimReward())
            grandRitualMenu.SummonHero(((CCurrencyReward)Reward).Currency.Id, RewardIndex);
    }

    private void Ctor(CSummoner summoner) => this.summoner = summoner;
}
