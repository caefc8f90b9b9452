/*
 * Shows one gift for play time and lets the player claim it, first by the button and then, if a
 * bonus is left, by a video. Setup binds the component to a gift and its index and can be
 * repeated; SetAsAvailable redraws it when that gift becomes ready. Both ways of claiming meet in
 * Claim, and Refresh derives the whole look from the state of the gift.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>What so many minutes of play bring. A video gives it once more.</summary>
public sealed class CPlayTimeReward : Component
{
    private CQrTranslation translation = null!;
    private CPlayer player = null!;
    private CAnalytics analytics = null!;
    private CGiftClaimer giftClaimer = null!;
    private CMainMenuManager mainMenuManager = null!;
    private CPlayTimeRewards.CPlayTimeReward gift = null!;
    private Sprite? usualBackground;
    private int index;

    [Authored] private Image background = null!;
    [Authored] private Sprite readyBackground = null!;
    [Authored] private Label timeText = null!;
    [Authored] private CCurrencyRewardView reward = null!;
    [Authored] private Button rewardButton = null!;
    [Authored] private SceneObject claimedBackground = null!;
    [Authored] private SceneObject glowImage = null!;
    [Authored] private CTweener pulseTweener = null!;
    [Authored] private CRewardedVideoButton rewardedVideoButton = null!;

    /// <summary>
    /// The bonus comes after the plain claim: the gift must be claimed, still have its video
    /// reward, and the player's level progress must allow it.
    /// </summary>
    private bool IsBonusLeft => gift.Reward.IsClaimed && gift.IsAvailableVideoReward && player.LevelProgress.CanClaimPlayTimeRewardsBonus;

    /// <summary>A new day brings new ones, so this is called again then.</summary>
    public void Setup(CPlayTimeRewards.CPlayTimeReward gift, int index)
    {
        (this.gift, this.index) = (gift, index);
        timeText.Text = translation.GetText("PlayTimeRewardsMenu.Minutes", gift.TotalSeconds / 60);
        // The cast demands a currency reward; a gift of another kind would throw here.
        reward.Show((CCurrencyReward)gift.Reward.Reward, CRewardView.ELocation.Quests);
        rewardedVideoButton.Init(ERewardedVideoPlacement.ClaimPlaytimeReward, onSuccess: TryToClaimRewardByVideoReward);
        Refresh();
        if (gift.IsAvailable)
            analytics.PlayTimeRewardAvailable(index);
    }

    /// <summary>The player has just played long enough for it.</summary>
    public void SetAsAvailable()
    {
        Refresh();
        analytics.PlayTimeRewardAvailable(index);
    }

    public void TryToClaimRewardByDefaultType() => Claim(byVideo: false);

    public void TryToClaimRewardByVideoReward() => Claim(byVideo: true);

    private void Claim(bool byVideo)
    {
        // A refused claim ends here, before the card and the marker in the main menu are touched.
        if (!giftClaimer.TryClaimPlayTimeReward(index, byVideo, reward.Transform))
            return;

        Refresh();
        if (!byVideo)
            rewardedVideoButton.Rest();
        mainMenuManager.PlayTimeRewardsButton.RefreshMarker();
    }

    private void Refresh()
    {
        var isReady = gift.IsAvailable;
        // The sprite is kept at the first call, before the next line can replace it. Reading it
        // anew each time would take the ready background for the usual one.
        usualBackground ??= background.Sprite;
        background.Sprite = isReady ? readyBackground : usualBackground;
        glowImage.SetActive(isReady);
        rewardButton.Object.SetActive(isReady);
        // A claimed gift with a bonus left shows the video button instead of the claimed look;
        // when no bonus is left, the two change places.
        claimedBackground.SetActive(gift.Reward.IsClaimed && !IsBonusLeft);
        rewardedVideoButton.Object.SetActive(IsBonusLeft);
        rewardedVideoButton.Refresh();
        if (isReady)
            pulseTweener.Tween();
        else
            pulseTweener.Stop();
    }

    private void Ctor(CQrTranslation translation, CPlayer player, CAnalytics analytics, CGiftClaimer giftClaimer, CMainMenuManager mainMenuManager)
    {
        this.translation = translation;
        this.player = player;
        this.analytics = analytics;
        this.giftClaimer = giftClaimer;
        this.mainMenuManager = mainMenuManager;
        Listen(rewardButton.Click, TryToClaimRewardByDefaultType);
    }
}
