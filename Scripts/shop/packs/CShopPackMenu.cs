using System.Numerics;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Sells one pack. Left without a purchase, it flies back to the button of the main menu that shows the pack.</summary>
public sealed class CShopPackMenu : CMenu
{
    private const float FlightDuration = 0.3f;
    private const float SecondsToSeeRewards = 0.8f;

    /// <summary>Told whether the player has bought the pack.</summary>
    public readonly CEvent<bool> OnMenuClosed = new();

    private CPlayer player = null!;
    private CAnalytics analytics = null!;
    private CQrTranslation translation = null!;
    private IPrice.Factory priceFactory = null!;
    private CQrPurchasing purchasing = null!;
    private CShopPack pack = null!;
    private RectTransform? endClosePosition;
    private bool isSuccessPurchasing;
    private bool isLeaving;

    /// <summary>As many as the largest pack brings.</summary>
    [Authored] private CShopPackRewardContainer[] rewardContainers = [];

    [Authored] private RectTransform tableTransform = null!;
    [Authored] private Label packNameText = null!;
    [Authored] private SceneObject remainingTimeRoot = null!;
    [Authored] private CTimeDisplay timeDisplay = null!;
    [Authored] private CBuyButton buyButton = null!;

    /// <summary>Crossed out.</summary>
    [Authored] private Label fakeMoneyPriceText = null!;

    /// <summary>How much more that is.</summary>
    [Authored] private Label percentValueText = null!;

    public EPlayerPackId CurrentStateId => pack.Id;

    /// <param name="closingTarget">The button to which the window flies when it closes; none lets it go where it is.</param>
    public void Setup(EPlayerPackId packId, RectTransform? closingTarget)
    {
        (endClosePosition, isSuccessPurchasing, isLeaving) = (closingTarget, false, false);
        Tweens.KillAll(tableTransform);
        (tableTransform.AnchoredPosition, tableTransform.LocalScale) = (Vector2.Zero, Vector3.One);
        pack = player.ShopPacksManager.GetPack(packId);
        pack.RefreshAutoOpenMenuTime();
        ShowPack();
    }

    public void CloseMenu()
    {
        if (isLeaving || !IsActive)
            return;

        isLeaving = true;
        buyButton.SetActive(false);     // who presses once more while the rewards fly away does not want to pay again
        if (isSuccessPurchasing)
        {
            this.Timer(QueuCloseThisMenu, SecondsToSeeRewards);
        }
        else if (endClosePosition != null)
        {
            Tweens.Scale(tableTransform, new Vector3(0.1f), FlightDuration).Ease(Ease.InQuad);
            Tweens.Move(tableTransform, endClosePosition.Position, FlightDuration).Ease(Ease.InQuad).OnComplete(() => endClosePosition.DoSmallPunchScaleXY());
            this.Timer(QueuCloseThisMenu, FlightDuration / 2);      // it fades on its way
        }
        else
        {
            QueuCloseThisMenu();
        }
    }

    public override void Escape(Action<CMenuBase>? onComplete = null)
    {
        CloseMenu();
        onComplete?.Invoke(this);
    }

    /// <summary>The shop may have sold the pack.</summary>
    public override void OnOtherMenuClosed(CMenuBase closedMenu)
    {
        if (!pack.CanPurchase())
            Withdraw();
    }

    /// <summary>A pack whose time is over goes, unless the player is just paying for it.</summary>
    protected override void OnUpdate()
    {
        if (MenuState == EMenuState.Opened && pack.FinishPackTimeInSeconds != 0 && timeDisplay.RemainingTime <= 0 && !purchasing.IsBuyerWaitingFor(pack.OfferId))
            Withdraw();
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        analytics.ShowShopSpecialOffer(pack.OfferId);
    }

    protected override void MenuCloseStart()
    {
        pack.RefreshAutoOpenMenuTime();
        timeDisplay.SetActive(false);
        base.MenuCloseStart();
    }

    protected override void MenuCloseEnd()
    {
        base.MenuCloseEnd();
        OnMenuClosed.Invoke(isSuccessPurchasing);
    }

    private void Withdraw()
    {
        if (isLeaving)
            return;

        endClosePosition = null;        // its button has gone, too
        CloseMenu();
    }

    private void ShowPack()
    {
        packNameText.Text = translation.GetShopOfferName(pack.OfferId);
        var rewards = ((CMultipleReward)pack.Reward).Rewards;
        for (var i = 0; i < rewardContainers.Length; i++)
            rewardContainers[i].Setup(rewards.ElementAtOrDefault(i));

        var hasEnd = pack.FinishPackTimeInSeconds > 0;
        remainingTimeRoot.SetActive(hasEnd);
        timeDisplay.SetTime(pack.FinishPackTimeInSeconds);
        timeDisplay.SetActive(hasEnd);

        var price = priceFactory.Create(CGameValuesConfig.ShopOffers.ShopOffers[pack.OfferId].Price);
        buyButton.SetBuyText("");
        buyButton.SetPrice(price, pack.AnalyticsCurrencySource);
        buyButton.SetSuccessfulBuyAction(HandOut);
        buyButton.SetActive(true);
        if (price is CRealMoneyPrice money)
            (fakeMoneyPriceText.Text, percentValueText.Text) = (money.GetFakePrice(), money.GetFakePriceValueText());
    }

    private void HandOut()
    {
        isSuccessPurchasing = true;
        pack.Reward.Claim(player, pack.AnalyticsCurrencySource, null);
        CloseMenu();
    }

    private void Ctor(CPlayer player, CAnalytics analytics, CQrTranslation translation, IPrice.Factory priceFactory, CQrPurchasing purchasing)
    {
        this.player = player;
        this.analytics = analytics;
        this.translation = translation;
        this.priceFactory = priceFactory;
        this.purchasing = purchasing;
    }
}
