/*
 * Fits a card of the offer chain to the grand ritual: a claim passes the reward's currency and
 * index to the menu, which summons with that scroll.
 */
using ServerData;

namespace Client;

/// <summary>One scroll of the ritual. Whoever takes it summons with it at once.</summary>
public sealed class CGrandRitualOfferCard : CBaseOfferCard
{
    private CSummoner summoner = null!;

    public override ERewardedVideoPlacement RewardedVideoPlacement => ERewardedVideoPlacement.GrandRitual;

    protected override string VideoWord => Translation.GetText("General.Summon");

    public override void Refresh()
    {
        base.Refresh();
        if (Price is CFreePrice)
            BuyButton.OverrideCenteredPriceText($"{Translation.GetText("Free")} {Translation.GetText("General.Summon")}");
    }

    public override bool CanClaimReward()
    {
        if (!base.CanClaimReward())
            return false;

        // Asked only after the base check has passed, so the tooltip appears only when room is
        // what is missing.
        var hasRoom = summoner.HasRoomFor(1);
        if (!hasRoom)
            TooltipManager.GeneralTooltips.MaxHeroesCountReached();
        return hasRoom;
    }

    public override void TryClaimReward()
    {
        // Needs a CGrandRitualMenu as its menu and a currency as its reward; the casts throw
        // otherwise.
        if (CanClaimReward())
            ((CGrandRitualMenu)Menu).SummonHero(((CCurrencyReward)Reward).Currency.Id, RewardIndex);
    }

    private void Ctor(CSummoner summoner) => this.summoner = summoner;
}
