using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// One step of a chain of offers that are taken in their order: free or for a video. Each chain says what follows from taking it.
/// The look is that of the template it stands on.
/// </summary>
[Needs(typeof(COfferStepView))]
public abstract class CBaseOfferCard : Component
{
    private COfferStepView view = null!;
    private CPulseItemsManager pulseItemsManager = null!;
    private IPrice.Factory priceFactory = null!;
    private IReward.Factory rewardFactory = null!;

    public abstract ERewardedVideoPlacement RewardedVideoPlacement { get; }

    protected COfferChainMenu Menu { get; private set; } = null!;
    protected CTimeDisplay TimeDisplay { get; private set; } = null!;
    protected CTooltipManager TooltipManager { get; private set; } = null!;
    protected CQrTranslation Translation { get; private set; } = null!;
    protected CPlayer Player { get; private set; } = null!;
    protected IReward Reward { get; private set; } = null!;
    protected IPrice Price { get; private set; } = null!;
    protected int RewardIndex { get; private set; }
    protected CBuyButton BuyButton => view.BuyButton;
    protected CRewardedVideoButton RewardedVideoButton => view.VideoButton;

    private bool IsOpened => Menu.MenuState == EMenuState.Opened;

    /// <summary>What the button of the next step says beside the sign of the video.</summary>
    protected virtual string VideoWord => Translation.GetText(RewardedVideoButton.CaptionKey);

    public void SetDependencies(COfferChainMenu menu) => Menu = menu;

    /// <param name="timeDisplay">The countdown of the whole screen.</param>
    /// <param name="index">Which step it is, from 0.</param>
    public void Init(ServerData.IReward reward, ServerData.IPrice price, CTimeDisplay timeDisplay, int index)
    {
        (TimeDisplay, RewardIndex) = (timeDisplay, index);
        (Price, Reward) = (priceFactory.Create(price), rewardFactory.Create(reward));
        view.Reward.Show((CCurrencyReward)Reward, CRewardView.ELocation.HeroPass);
        (Reward as ISetVfxPosition)?.SetVfxStartPosition(view.Reward.Transform);
        BuyButton.SetBuyCondition(CanClaimReward, null);
        BuyButton.SetSuccessfulBuyAction(TryClaimReward);
        RewardedVideoButton.Init(RewardedVideoPlacement, onSuccess: TryClaimReward, canStart: CanClaimReward);
        view.PulseItem.Init(CanPulseBuyButton, pulseItemsManager);
        view.Marker.Init(CanShowMarker, null);
        Refresh();
    }

    /// <summary>Shows how far the player has come.</summary>
    public virtual void Refresh()
    {
        BuyButton.SetBuyText("");
        BuyButton.SetPrice(Price, CAnalytics.ECurrencyChangedSource.TreasureMap);
        RewardedVideoButton.Refresh();
        view.Marker.Refresh();
        view.Show(IsActiveCard(), IsClaimedReward(), Price, VideoWord);
        StopPulse();
        if (CanPulseRewardIcon())
            view.Reward.StartTweenCurrencyIcon();
    }

    /// <summary>After the screen has closed, when nothing may pulse any more.</summary>
    public void StopPulse()
    {
        view.PulseItem.Refresh();
        view.Reward.StopTweenCurrencyIcon();
    }

    public virtual bool CanShowMarker() => RewardIndex == 0 && Menu.Chain.CanClaimFirstReward() && IsOpened;

    /// <summary>Asked at a click only, because it tells the player why not.</summary>
    public virtual bool CanClaimReward()
    {
        if (Menu.Chain.CurrentOfferIndex >= RewardIndex)
            return IsActiveCard();

        TooltipManager.GeneralTooltips.MustClaimPreviousReward();
        return false;
    }

    public bool IsClaimedReward() => RewardIndex < Menu.Chain.CurrentOfferIndex || Menu.Chain.IsFinished;

    /// <summary>It is the next one to be taken.</summary>
    public bool IsActiveCard() => RewardIndex == Menu.Chain.CurrentOfferIndex && !Menu.Chain.IsFinished;

    public bool CanPulseBuyButton() => IsActiveCard() && IsOpened;

    public bool CanPulseRewardIcon() => RewardIndex == Menu.Chain.CountOffers - 1 && !Menu.Chain.IsFinished && IsOpened;

    /// <summary>It has been paid for.</summary>
    public abstract void TryClaimReward();

    private void Ctor(
        CPulseItemsManager pulseItemsManager, CTooltipManager tooltipManager, IPrice.Factory priceFactory, IReward.Factory rewardFactory, CQrTranslation translation, CPlayer player)
    {
        view = Object.Get<COfferStepView>()!;
        this.pulseItemsManager = pulseItemsManager;
        this.priceFactory = priceFactory;
        this.rewardFactory = rewardFactory;
        (TooltipManager, Translation, Player) = (tooltipManager, translation, player);
    }
}
