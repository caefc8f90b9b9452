/*
 * Shows one day's gift and turns a click into a claim. Show has to come before the other calls,
 * because they all read the gift it stores, and the same card may later be given another gift.
 * Refresh draws background, tick, marker and pulse from the gift's present state. TryClaim does
 * not redraw anything itself; the list or the final view that holds the card calls Refresh.
 */
using System.Numerics;
using Engine;

namespace Client;

/// <summary>The gift of one day. A click takes it, or tells what it is good for.</summary>
public sealed class CDailyRewardCard : Component
{
    private const float PulseScale = 1.08f;
    private const float PulsePeriod = 0.5f;
    private const float TomorrowPulseScale = 1.03f;
    private const float TomorrowPulsePeriod = 0.9f;

    private CQrTranslation translation = null!;
    private CPlayTimeCounter playTimeCounter = null!;
    private CPersistentMenuManager persistentMenuManager = null!;
    private CRewardView.Factory rewardViewFactory = null!;
    private CDailyReward dailyReward = null!;
    private Sprite? usualBackground;
    private CRewardView? rewardView;

    [Authored] private Button button = null!;
    [Authored] private Image background = null!;
    [Authored] private Sprite nextBackground = null!;
    [Authored] private Label dayText = null!;

    /// <summary>None on the last day, which has a picture of its own.</summary>
    [Authored] private RectTransform? rewardRoot;

    [Authored] private SceneObject tickIcon = null!;
    [Authored] private CImportantMenuMarker marker = null!;

    public void Show(CDailyReward dailyReward)
    {
        this.dailyReward = dailyReward;
        if (rewardRoot != null)
        {
            // Cards are used again for other gifts, so the earlier view has to go, or two rewards
            // would lie in the same root.
            if (rewardView != null)
                Objects.Destroy(rewardView.Object);
            rewardView = rewardViewFactory.Create(dailyReward.Reward, rewardRoot, CRewardView.ELocation.DailyReward);
        }
        (dailyReward.Reward as ISetVfxPosition)?.SetVfxStartPosition(Transform);
        dayText.Text = translation.GetDay(dailyReward.Day);
        // The condition reads the field and not the parameter, so it follows the gift the card
        // holds when the marker asks.
        marker.Init(() => this.dailyReward.IsClaimable);
        Refresh();
    }

    public void Refresh()
    {
        // Taken only once, before the first swap below. Read again later, it could pick up
        // nextBackground, and the card would never get its usual look back.
        usualBackground ??= background.Sprite;
        background.Sprite = dailyReward.IsClaimable ? nextBackground : usualBackground;
        tickIcon.SetActive(dailyReward.IsClaimed);
        marker.Refresh();
        Pulse();
    }

    /// <summary>A second click on a gift just taken is none of the player's questions.</summary>
    public void TryClaim()
    {
        if (dailyReward.IsClaimed)
            return;

        // False means that nothing was claimed, so the click shows what the reward is instead.
        if (!dailyReward.TryClaim(playTimeCounter.GetTotalPlayTimeSeconds()))
            persistentMenuManager.ShowRewardInfo(dailyReward.Reward);
    }

    /// <summary>Strongly for what can be taken now, a little for what comes tomorrow.</summary>
    private void Pulse()
    {
        // The pulses loop without end and can be cut off anywhere between 1 and 1.08. Without the
        // kill and the reset to 1, a claimed card would go on pulsing or keep an odd size.
        Tweens.KillAll(Transform);
        Transform.LocalScale = Vector3.One;
        if (dailyReward.IsClaimable)
            Tweens.Scale(Transform, new Vector3(PulseScale, PulseScale, 1), PulsePeriod).Ease(Ease.InOutSine).Loops(-1, Loop.Yoyo);
        else if (dailyReward.IsClaimableTomorrow)
            Tweens.Scale(Transform, new Vector3(TomorrowPulseScale, TomorrowPulseScale, 1), TomorrowPulsePeriod).Ease(Ease.InOutSine).Loops(-1, Loop.Yoyo);
    }

    private void Ctor(CQrTranslation translation, CPlayTimeCounter playTimeCounter, CPersistentMenuManager persistentMenuManager, CRewardView.Factory rewardViewFactory)
    {
        this.translation = translation;
        this.playTimeCounter = playTimeCounter;
        this.persistentMenuManager = persistentMenuManager;
        this.rewardViewFactory = rewardViewFactory;
        Listen(button.Click, TryClaim);
    }
}
