/*
 * Covers the prices that depend on the day: a free offer, one paid with a video, and the entrance
 * to the treasure map. Each class hands its parts their conditions in Init and brings them up to
 * date in Refresh. For the first two CanBeBought decides between offering the item and counting
 * down to midnight, and a successful purchase triggers the refresh; the map goes by whether all
 * its rewards are claimed.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Free once a day, or so often. Afterwards it tells when the next day begins.</summary>
public sealed class CShopItemFreePrice : CShopItemCurrencyPrice
{
    [Authored] private Button buyRawButton = null!;
    [Authored] private CImportantMenuMarker importantMarker = null!;
    [Authored] private CRefreshTimeCounter refreshTimeCounter = null!;

    public override void Init(CShopOffer shopOffer)
    {
        // Marker and counter get opposite answers from CanBeBought, so one of them applies at a
        // time. Both are set up before the base, since Refresh uses them.
        importantMarker.Init(shopOffer.CanBeBought, null);
        refreshTimeCounter.Init("RefreshTime", CShopMenu.GetTimeToMidnight, () => !shopOffer.CanBeBought());
        base.Init(shopOffer);
        Listen(shopOffer.OnBuySuccess, Refresh);
    }

    public override void Refresh()
    {
        base.Refresh();
        importantMarker.Refresh();
        refreshTimeCounter.Refresh();
        buyRawButton.Interactable = ShopOffer.CanBeBought();
    }
}

/// <summary>Paid by watching a video, so often a day.</summary>
public sealed class CShopItemRewardedVideoPrice : CShopItemPrice
{
    private CPlayer player = null!;
    private CQrTranslation translation = null!;

    [Authored] private CRewardedVideoButton rewardedVideoButton = null!;

    /// <summary>How many are left today.</summary>
    [Authored] private Label remainingAdsText = null!;

    [Authored] private CRefreshTimeCounter refreshTimeCounter = null!;

    private CRewardedVideoPrice? Price => ShopOffer.Price as CRewardedVideoPrice;

    public override void Init(CShopOffer shopOffer)
    {
        // Price reads ShopOffer, so the base has to run before the check below.
        base.Init(shopOffer);
        if (Price is not { } price)
        {
            CDebug.LogError("Price neni typu CRewardedVideoPrice!");
            return;
        }

        refreshTimeCounter.Init("RefreshTime", CShopMenu.GetTimeToMidnight, () => !shopOffer.CanBeBought());
        // A watched video leads to Buy, whose OnBuySuccess then calls RewardedVideoWatched.
        rewardedVideoButton.Init(price.RewardedVideoPlacement, shopOffer.CanBeBought, shopOffer.Buy);
        Listen(shopOffer.OnBuySuccess, RewardedVideoWatched);
        Refresh();
    }

    public override void Refresh()
    {
        // Init stops early for an offer with another kind of price, so the button and the counter
        // were not set up and are left alone here.
        if (Price is not { } price)
            return;

        remainingAdsText.Text = translation.GetText("General.LeftToday", player.PlayerCurrencies.RemainingAds(price.RewardedVideoPlacement));
        remainingAdsText.Object.SetActive(ShopOffer.CanBeBought());
        rewardedVideoButton.Refresh();
        refreshTimeCounter.Refresh();
    }

    /// <summary>The reward comes first, then the video counts.</summary>
    private void RewardedVideoWatched()
    {
        // Paying comes before Refresh so that the number left today is read after this video has
        // been counted: with 3 left before, the label goes to 2.
        ShopOffer.Price.TryPay(Transform, CAnalytics.ECurrencyChangedSource.Shop, null, null);
        Refresh();
    }

    private void Ctor(CPlayer player, CQrTranslation translation, CPlayerNoAdsStatusUpdater noAdsStatusUpdater)
    {
        this.player = player;
        this.translation = translation;
        Listen(noAdsStatusUpdater.OnNoAdsStatusExpired, RefreshIfShown);
        Listen(player.NoAdsManager.OnTimeAdded, RefreshIfShown);
    }

    private void RefreshIfShown()
    {
        // The listeners are bound in Ctor, so an event can come before Init has brought an offer;
        // Refresh would then read from a null ShopOffer.
        if (ShopOffer != null)
            Refresh();
    }
}

/// <summary>Leads to the treasure map, whose first step is free.</summary>
public sealed class CShopItemTreasureMapPrice : CShopItemPrice
{
    private CPlayer player = null!;
    private CMainMenuManager mainMenuManager = null!;

    [Authored] private CImportantMenuMarker importantMarker = null!;
    [Authored] private CRefreshTimeCounter refreshTimeCounter = null!;
    [Authored] private Button mainButton = null!;
    [Authored] private Image buttonImage = null!;
    [Authored] private Material grayscaleMaterial = null!;

    private string TimeTextKey => player.TreasureMap.IsAllRewardsClaimed ? "RefreshTime" : "General.EndsIn";

    public override void Init(CShopOffer shopOffer)
    {
        base.Init(shopOffer);
        importantMarker.Init(player.TreasureMap.CanClaimFirstReward, null);
        // The counter shows in both states, and just its text key tells them apart.
        refreshTimeCounter.Init(TimeTextKey, CShopMenu.GetTimeToMidnight, () => true);
        Refresh();
    }

    public override void Refresh()
    {
        importantMarker.Refresh();
        // The key from Init is outdated once the last reward is claimed, so it is chosen anew:
        // General.EndsIn while steps are left, RefreshTime afterwards.
        refreshTimeCounter.SetTextKey(TimeTextKey);
        refreshTimeCounter.Refresh();
        buttonImage.Material = player.TreasureMap.IsAllRewardsClaimed ? grayscaleMaterial : null;
    }

    private void OpenTreasureMap()
    {
        // The grey button still takes clicks when all is claimed, and this check makes them do
        // nothing.
        if (!player.TreasureMap.IsAllRewardsClaimed)
            mainMenuManager.OpenTreasureMapMenu();
    }

    private void Ctor(CPlayer player, CMainMenuManager mainMenuManager)
    {
        this.player = player;
        this.mainMenuManager = mainMenuManager;
        Listen(mainButton.Click, OpenTreasureMap);
    }
}
