/*
 * Draws one tier of a pass and turns clicks on it into claims, a tier purchase or a hint about the
 * premium pass. Setup fixes the content and the index and must come before Refresh, which reads
 * the tier's state from the pass it is given. The claim handlers go through CPassClaimer and then
 * call RefreshContent on the track, so all cards are redrawn and not just this one. Reward views
 * are kept between refreshes and rebuilt only when the pass returns a different tier.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>A tier of a pass, with the ways to its two rewards.</summary>
public sealed class CPassRewardsCard : Component
{
    private CPassRewardsContent rewardsContent = null!;
    private CPassClaimer claimer = null!;
    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private CCurrencyConfigManager currencyConfigManager = null!;
    private CRewardView.Factory rewardViewFactory = null!;
    private CMainMenuManager mainMenuManager = null!;
    private CTooltipManager tooltipManager = null!;
    /// <summary>
    /// Null until the first refresh. ShowRewards compares it with the pass's tier to decide whether
    /// the two views still fit.
    /// </summary>
    private CPassReward? shownTier;
    private CRewardView? freeRewardView;
    private CRewardView? premiumRewardView;
    private int index;

    [Authored] private Transform normalRewardRoot = null!;
    [Authored] private Transform premiumRewardRoot = null!;
    [Authored] private Sprite premiumFrame = null!;
    [Authored] private Slider progressBar = null!;
    [Authored] private Label progressText = null!;
    [Authored] private SceneObject indexBg = null!;
    [Authored] private Label indexText = null!;

    [Authored] private Button claimDefaultRewardButton = null!;
    [Authored] private CRewardedVideoButton claimVideoRewardButton = null!;
    [Authored] private Button unlockButton = null!;
    [Authored] private Label unlockPriceText = null!;
    [Authored] private SceneObject defaultTickIcon = null!;

    [Authored] private Button claimPremiumRewardButton = null!;

    /// <summary>In place of the claim button for players without the premium pass.</summary>
    [Authored] private Button lockedPremiumRewardButton = null!;

    /// <summary>Lets the very first reward advertise the premium pass.</summary>
    [Authored] private CTweener premiumTweener = null!;

    [Authored] private SceneObject premiumLock = null!;
    [Authored] private SceneObject premiumTickIcon = null!;

    /// <summary>
    /// The index counts from 0 as the pass does, while the label counts from 1, so index 0 reads 1.
    /// </summary>
    public void Setup(CPassRewardsContent content, int index)
    {
        rewardsContent = content;
        this.index = index;
        indexText.Text = CNumbers.Get(index + 1);
        var placement = content.PassRewards.PassId == EPassRewardId.HeroPass ? ERewardedVideoPlacement.ClaimHeroPassReward : ERewardedVideoPlacement.ClaimLeaguePassReward;
        claimVideoRewardButton.Init(placement, onSuccess: () => ClaimFree(byVideo: true));
    }

    public void Refresh(CPassRewards pass)
    {
        var tier = pass.GetPassReward(index);
        ShowRewards(tier);
        ShowProgress(pass, tier);

        // The index alone is not enough: once the last tier is complete it can still point at that
        // tier, which must then show neither a price nor an unlock button.
        var isActive = pass.CurrentActiveRewardIndex == index && !tier.IsComplete;
        unlockButton.Object.SetActive(isActive && pass.IsRunning);
        if (isActive)
            ShowPrice(pass.GetUnlockPrice());

        // The free side is claimed in two steps, first plainly and then once more for a video. A
        // complete tier with the plain reward taken but not the video one shows only the video
        // button; the tick waits for both.
        claimDefaultRewardButton.Object.SetActive(tier is { IsComplete: true, IsClaimedFreeReward: false });
        claimVideoRewardButton.Object.SetActive(tier is { IsComplete: true, IsClaimedFreeReward: true, IsClaimedVideoReward: false });
        claimVideoRewardButton.Refresh();
        defaultTickIcon.SetActive(tier is { IsClaimedFreeReward: true, IsClaimedVideoReward: true });

        // A waiting premium reward shows exactly one of two buttons: the claim button with any
        // premium pass, the locked one without. An incomplete tier shows neither, only the lock if
        // there is no premium.
        var isPremiumWaiting = tier is { IsComplete: true, IsClaimedPremiumReward: false };
        claimPremiumRewardButton.Object.SetActive(isPremiumWaiting && pass.HasAnyPremium);
        lockedPremiumRewardButton.Object.SetActive(isPremiumWaiting && !pass.HasAnyPremium);
        premiumLock.SetActive(!tier.IsComplete && !pass.HasAnyPremium);
        premiumTickIcon.SetActive(tier.IsClaimedPremiumReward);
        Advertise(index == 0 && pass.CanBePurchased);
    }

    private void Advertise(bool isWanted)
    {
        // Refresh runs again and again, so the animation is started only when it is not already
        // running; otherwise each refresh would start it anew.
        if (isWanted && !premiumTweener.IsTweening)
            premiumTweener.Tween();
        else if (!isWanted)
            premiumTweener.Stop();
    }

    /// <summary>Each connection brings a new hero pass, and each league other amounts.</summary>
    private void ShowRewards(CPassReward tier)
    {
        // The old views go before new ones are made under the same roots, or both would be visible
        // there. The null-conditional access covers a reward for which the factory gave no view.
        if (shownTier != tier)
        {
            if (shownTier != null)
            {
                Objects.Destroy(freeRewardView?.Object);
                Objects.Destroy(premiumRewardView?.Object);
            }
            // A new tier brings its own reward objects, so the place where respect flies to has to
            // be set on them again.
            shownTier = tier;
            (tier.FreeReward as CRespectCurrencyReward)?.SetVfxEndPosition(rewardsContent.RespectGoal);
            (tier.PremiumReward as CRespectCurrencyReward)?.SetVfxEndPosition(rewardsContent.RespectGoal);
            freeRewardView = rewardViewFactory.Create(tier.FreeReward, normalRewardRoot, CRewardView.ELocation.HeroPass);
            premiumRewardView = rewardViewFactory.Create(tier.PremiumReward, premiumRewardRoot, CRewardView.ELocation.HeroPass);
            if (premiumRewardView?.Object.Get<Image>() is { } frame)
                frame.Sprite = premiumFrame;
        }
        // This runs even when the views are kept, because the amount inside the same reward can
        // change.
        ShowAmount(freeRewardView);
        ShowAmount(premiumRewardView);
    }

    private static void ShowAmount(CRewardView? view)
    {
        if (view is CCurrencyRewardView currency)
            currency.RefreshValue(currency.CurrencyReward.Currency.Value);
    }

    private void ShowProgress(CPassRewards pass, CPassReward tier)
    {
        var isActive = pass.CurrentActiveRewardIndex == index && !tier.IsComplete;
        // A complete tier is full, the active one shows its share and later ones are empty. With
        // 30 of 120 points the bar stands at 0.25; without the cast to float, whole-number
        // division would give 0.
        progressBar.Value = tier.IsComplete ? 1 : isActive ? (float)pass.CountPoints / pass.CountPointsPerSlot : 0;
        progressText.Object.SetActive(isActive);
        indexBg.SetActive(!isActive);
        if (isActive)
            progressText.Text = $"{CNumbers.Get(pass.CountPoints)}/{CNumbers.Get(pass.CountPointsPerSlot)}";
    }

    private void ShowPrice(SCurrency price)
    {
        unlockPriceText.Text = translation.GetText("HeroPassMenu.UnlockNow", CCurrencyPrices.GetText(currencyConfigManager, price, CCurrencyConfig.ESize.M));
        unlockPriceText.Color = player.PlayerCurrencies.HasEnoughCurrencies([price]) ? Color.White : CCurrencyConfig.InsufficientAmountTextColor;
    }

    private void ClaimFree(bool byVideo)
    {
        // The track is redrawn after the attempt even if it failed. Rest follows the redraw, since
        // that is what brings up the video button after a plain claim. Without a view the start
        // position of the effect is null.
        var isClaimed = claimer.TryClaimFree(rewardsContent.PassRewards, index, byVideo, freeRewardView?.GetRewardVfxStartPosition());
        rewardsContent.RefreshContent();
        if (isClaimed && !byVideo)
            claimVideoRewardButton.Rest();
    }

    private void ClaimPremium()
    {
        claimer.TryClaimPremium(rewardsContent.PassRewards, index, premiumRewardView?.GetRewardVfxStartPosition());
        rewardsContent.RefreshContent();
    }

    private void ExplainPremium()
    {
        tooltipManager.GeneralTooltips.MustActivatePremiumHeroPass();
        rewardsContent.DoublePulseActivePremiumButton();
    }

    private void UnlockRewardsLayout()
    {
        var pass = rewardsContent.PassRewards;
        var price = pass.GetUnlockPrice();
        // Success needs no RefreshContent here. The track notices the new tier in its own OnUpdate
        // and scrolls to it; a refresh from here would store the new tier first, and that scroll
        // would not happen.
        if (claimer.TryBuyTier(pass, unlockButton.Transform))
            return;

        // A refused purchase opens the shortage menu only if the player really cannot pay the
        // price; any other refusal ends here silently.
        if (!player.PlayerCurrencies.HasEnoughCurrencies([price]))
            mainMenuManager.OpenNotEnoughCurrencyMenu(
                CCurrencyPrices.GetShortfall(player, price), pass.PassId == EPassRewardId.HeroPass ? EMenuId.HeroPassMenu : EMenuId.LeagueMenu, isAddAction: false);
    }

    private void Ctor(
        CPlayer player, CQrTranslation translation, CCurrencyConfigManager currencyConfigManager, CRewardView.Factory rewardViewFactory,
        CMainMenuManager mainMenuManager, CTooltipManager tooltipManager, CPassClaimer claimer)
    {
        this.player = player;
        this.translation = translation;
        this.currencyConfigManager = currencyConfigManager;
        this.rewardViewFactory = rewardViewFactory;
        this.mainMenuManager = mainMenuManager;
        this.tooltipManager = tooltipManager;
        this.claimer = claimer;
        Listen(claimDefaultRewardButton.Click, () => ClaimFree(byVideo: false));
        Listen(claimPremiumRewardButton.Click, ClaimPremium);
        Listen(lockedPremiumRewardButton.Click, ExplainPremium);
        Listen(unlockButton.Click, UnlockRewardsLayout);
    }
}
