/*
 * Lets the player keep a lost winning streak by a free, crystal or video payment. Each opening
 * runs RefreshMenu, which clears the result of the last visit and picks the cards to offer. The
 * three payments meet in Protect, which restores the streak in the arena, sends the payment to the
 * server and closes the menu. CloseMenu first slides the table away, and then runs the success
 * callback if isSuccessProtect was set. The fight result menu lies below and becomes usable again
 * at the end.
 */
using Engine;
using Quellrun.Server;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>After a lost fight the player can keep the winning streak: once a day for nothing, then for crystals or a video.</summary>
public sealed class CStreakProtectionMenu : CMenu
{
    private const ERewardedVideoPlacement RewardedVideoPlacement = ERewardedVideoPlacement.StreakProtection;
    private const float BackgroundAlpha = 0.5f;
    private const float BackgroundSeconds = 0.15f;

    /// <summary>Runs when the menu has gone, if the streak has been kept.</summary>
    public Action? onSuccessCallback;

    private CPlayer player = null!;
    private CServerHits serverHits = null!;
    private CPlayTimeCounter playTimeCounter = null!;
    private CQrTranslation translation = null!;
    private IPrice.Factory priceFactory = null!;

    [Authored] private CVerticalMenuTableMover verticalMenuTableMover = null!;
    [Authored] private CBackgroundFader backgroundFader = null!;
    [Authored] private CArenaWinStreakManager winStreakManager = null!;
    [Authored] private Label descriptionText = null!;
    [Authored] private CPaymentCard free = null!;
    [Authored] private CPaymentCard currency = null!;
    [Authored] private CPaymentCard video = null!;

    private IPrice freePrice = null!;
    private IPrice currencyPrice = null!;
    /// <summary>
    /// Set by SendDataToServer and read when the table has gone; it tells a kept streak from a menu
    /// that was just closed.
    /// </summary>
    private bool isSuccessProtect;

    private static CArenaConfig Rules => CGameValuesConfig.ArenaConfig;

    private CArena Arena => player.GameModes.Arena;
    /// <summary>
    /// The cast and the null-forgiving mark require the fight result menu to be registered under
    /// this id.
    /// </summary>
    private CFightResultMenu ResultMenu => manager.GetMenu<CFightResultMenu>((int)EMenuId.FightResultMenu)!;
    private bool HasEnoughAds => player.PlayerCurrencies.CanShowDailyAd(RewardedVideoPlacement);

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        // The prices are created once here and given to the buttons again by each RefreshMenu.
        freePrice = priceFactory.Create(Rules.ProtectStreakFreePrice);
        currencyPrice = priceFactory.Create(Rules.ProtectStreakCurrencyCost);
        free.PriceButton.SetSuccessfulBuyAction(() => Protect(EStreakProtectionTypePayment.Free));
        currency.PriceButton.SetSuccessfulBuyAction(() => Protect(EStreakProtectionTypePayment.Currency));
        video.VideoButton.Init(RewardedVideoPlacement, () => HasEnoughAds, OnRewardedVideoFinished);
        winStreakManager.Init(Arena);
        verticalMenuTableMover.Init();
        backgroundFader.Init();
        return base.Init(manager);
    }

    /// <summary>
    /// Replaces the callback given before, so only the last one runs. It stays set after it has
    /// run.
    /// </summary>
    public void AddSuccessCallbackAction(Action action) => onSuccessCallback = action;

    public void RefreshMenu()
    {
        // Without this, closing the menu unpaid after an earlier success would run the callback
        // again.
        isSuccessProtect = false;
        // Shows the streak that was lost and could be kept, not the arena's present one.
        winStreakManager.Show(Arena.LostWinStreak);
        descriptionText.Text = translation.GetText("StreakProtection.Text", Rules.WinStreaks[0]);

        // Decides the whole offer. While the free protection is left, only its card shows. Once it
        // is used, the crystals show, and the video beside them if one is left today.
        var canFreeProtect = freePrice.CanBeBought();
        free.Object.SetActive(canFreeProtect);
        free.SetTexts(translation.GetText("Payment.Daily"), translation.GetText("General.LeftToday", Rules.ProtectStreakFreePrice.MaxCountPerDay));
        free.PriceButton.SetPrice(freePrice, CAnalytics.ECurrencyChangedSource.ProtectArenaStreak);

        currency.Object.SetActive(!canFreeProtect);
        currency.SetTexts(translation.GetText("Payment.Crystals"), translation.GetText("Payment.Always"));
        currency.PriceButton.SetPrice(currencyPrice, CAnalytics.ECurrencyChangedSource.ProtectArenaStreak);
        // Gets the result of CanBeBought as it is now, so it is set anew with each refresh.
        currency.PriceButton.SetGrayscaleButton(currencyPrice.CanBeBought());

        video.Object.SetActive(!canFreeProtect && HasEnoughAds);
        video.SetTexts(
            translation.GetText("Payment.Video"),
            translation.GetText("Payment.LeftToday", player.PlayerCurrencies.RemainingAds(RewardedVideoPlacement), Rules.ProtectStreakVideoRewardCost.MaxAdsPerDay));
    }

    public void SendDataToServer(EStreakProtectionTypePayment payment)
    {
        // The streak can be protected once per fight result, so the button that leads here goes
        // away.
        ResultMenu.SetActiveStreakProtectionButton(false);
        isSuccessProtect = true;
        // Nothing here waits for the response or reads it; the menu goes on to close at once.
        serverHits.Hit<CStreakProtectionHitRequest, CStreakProtectionHitResponse>(new(payment, playTimeCounter.GetTotalPlayTimeSeconds())).Go();
    }

    /// <summary>The result below can be used again once the table is gone.</summary>
    public void CloseMenu()
    {
        // Takes no more clicks while the table slides away, so a second payment cannot begin.
        graphicRaycaster!.Enabled = false;
        backgroundFader.Hide(BackgroundSeconds);
        // The order inside matters: the callback runs before the close is queued, and the result
        // menu takes input last.
        verticalMenuTableMover.Hide(() =>
        {
            if (isSuccessProtect)
                onSuccessCallback?.Invoke();
            QueuCloseThisMenu();
            ResultMenu.SetInteractable(true);
        });
    }

    protected override void MenuOpenStart()
    {
        base.MenuOpenStart();
        // Fills the cards before the table slides in at MenuOpenEnd.
        RefreshMenu();
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        video.VideoButton.Refresh();
        backgroundFader.Show(BackgroundAlpha, BackgroundSeconds);
        verticalMenuTableMover.Show();
    }

    private void OnRewardedVideoFinished()
    {
        // The video is counted against today's limit before the streak is restored.
        player.PlayerCurrencies.SpendDailyAd(RewardedVideoPlacement);
        Protect(player.NoAdsManager.IsActive ? EStreakProtectionTypePayment.NoAdsVideoReward : EStreakProtectionTypePayment.VideoReward);
    }

    private void Protect(EStreakProtectionTypePayment payment)
    {
        // The arena is changed first and the server told next. CloseMenu comes last, because it
        // depends on the success flag that SendDataToServer sets.
        Arena.ProtectWinStreak();
        SendDataToServer(payment);
        CloseMenu();
    }

    private void Ctor(CPlayer player, CServerHits serverHits, CPlayTimeCounter playTimeCounter, CQrTranslation translation, IPrice.Factory priceFactory)
    {
        this.player = player;
        this.serverHits = serverHits;
        this.playTimeCounter = playTimeCounter;
        this.translation = translation;
        this.priceFactory = priceFactory;
    }
}
