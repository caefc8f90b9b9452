/*
 * Shows the rewards of unclaimed purchases and gives them to the player once the button is
 * pressed. Opening turns each offer into rewards and keeps every shown part paired with its view.
 * The click asks the player's purchases to claim, and the callback walks the same pairs, claims
 * them and queues the closing.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Hands out what was bought while nobody waited for it. There is no other way out than to take it.</summary>
public sealed class CClaimPurchasesMenu : CMenu
{
    private readonly List<SReward> rewards = [];
    private CPlayer player = null!;
    private CRewardView.Factory rewardViewFactory = null!;
    private IReward.Factory rewardFactory = null!;
    private CQrTranslation translation = null!;

    [Authored] private Label headerText = null!;
    [Authored] private Transform rewardParent = null!;
    [Authored] private Button claimButton = null!;

    public override bool CanBeClosedByEscape => false;

    public void ClaimClick()
    {
        // Switched off before the request, so that a second click cannot send another claim while
        // the first is under way.
        claimButton.Interactable = false;
        player.PlayerPurchases.ClaimPurchases(ShowClaimedPurchases);
    }

    protected override void MenuOpenStart()
    {
        ShowRewards(player.PlayerPurchases.UnclaimedPurchases);
        base.MenuOpenStart();
    }

    private void ShowRewards(EShopOfferId[] purchases)
    {
        // Views of an earlier call go first, while the list still holds the references to them.
        foreach (var reward in rewards)
            Objects.Destroy(reward.RewardView.Object);
        rewards.Clear();
        // One preregistration among several purchases is enough to set the title for them all.
        headerText.Text = translation.GetText(
            purchases.Contains(EShopOfferId.Preregistration) ? "Purchasing.Preregistration.Title" : "Purchasing.UnclaimedPurchases.Title");
        foreach (var offer in purchases)
        {
            var reward = rewardFactory.Create(CGameValuesConfig.ShopOffers.ShopOffers[offer].Reward);
            // A bundle is split so that each part gets its own view, and a single reward becomes a
            // list of one. Only one level is opened.
            foreach (var part in reward is CMultipleReward several ? several.Rewards : [reward])
                if (rewardViewFactory.Create(part, rewardParent, CRewardView.ELocation.Shop) is { } view)
                    rewards.Add(new SReward(part, view));
        }
    }

    private void ShowClaimedPurchases(CPurchaseTransportData? purchase)
    {
        // The effect gets its start position before Claim, while the view still stands on the
        // screen.
        foreach (var (reward, view) in rewards)
        {
            (reward as ISetVfxPosition)?.SetVfxStartPosition(view.GetRewardVfxStartPosition());
            reward.Claim(player, CAnalytics.ECurrencyChangedSource.Quest, null);
        }
        QueuCloseThisMenu();
    }

    private void Ctor(CPlayer player, CRewardView.Factory rewardViewFactory, IReward.Factory rewardFactory, CQrTranslation translation)
    {
        this.player = player;
        this.rewardViewFactory = rewardViewFactory;
        this.rewardFactory = rewardFactory;
        this.translation = translation;
        Listen(claimButton.Click, ClaimClick);
    }

    private readonly record struct SReward(IReward Reward, CRewardView RewardView);
}
