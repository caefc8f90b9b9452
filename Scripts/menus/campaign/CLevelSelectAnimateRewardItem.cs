/*
 * Shows one first-victory reward of a stage and lets the player claim it with a click. CanClaim is
 * derived from the stage and reward index that SetRewardValue stores, and both the marker and the
 * pulse read it through delegates, so they must be refreshed after either changes. A successful
 * claim shrinks the card, then FinishClaim hides the item and has the stage card count its rewards
 * again.
 */
using System.Numerics;
using Engine;

namespace Client;

/// <summary>A gift for the first victory on a stage. Afterwards a click takes it.</summary>
public sealed class CLevelSelectAnimateRewardItem : Component
{
    private const float HideDuration = 0.25f;

    private CStageRewardClaimer claimer = null!;
    private CRewardView.Factory rewardViewFactory = null!;
    private CStageCard stageCard = null!;

    [Authored] private Button button = null!;

    /// <summary>The reward's card goes here.</summary>
    [Authored] private RectTransform rewardRoot = null!;

    [Authored] private CPulseItem pulseReward = null!;
    [Authored] private CImportantMenuMarker marker = null!;

    /// <summary>
    /// None while no gift is shown, which makes CanClaim false and a click do nothing.
    /// </summary>
    private CFixedStage? stage;
    private int rewardIndex;
    private Vector3 usualScale;
    private CRewardView? rewardView;

    public Button Button => button;

    /// <summary>
    /// The test of the stage comes first, so the index is read only for a gift that SetRewardValue
    /// found.
    /// </summary>
    private bool CanClaim => stage is { IsCompleted: true } && !stage.FirstTimeCompleteRewards[rewardIndex].IsClaimed;

    public void SetRewardValue(CStageCard stageCard, CFixedStage stage, int rewardIndex)
    {
        // An index past the end gives null: with two rewards, index 2 hides the item instead of
        // throwing.
        var reward = stage.FirstTimeCompleteRewards.ElementAtOrDefault(rewardIndex);
        var isShown = reward is { IsClaimed: false };
        Object.SetActive(isShown);
        (this.stageCard, this.rewardIndex, this.stage) = (stageCard, rewardIndex, isShown ? stage : null);
        if (rewardView != null)
            Objects.Destroy(rewardView.Object);
        rewardView = isShown ? rewardViewFactory.Create(reward!.Reward, rewardRoot, CRewardView.ELocation.Quests) : null;

        // What can be taken is not explained any more.
        rewardView?.SetEnableShowInfoMenu(!CanClaim);
        // These read CanClaim, so they come after the new stage and index are stored.
        marker.Refresh();
        pulseReward.Refresh();
    }

    private void TryToGetReward()
    {
        if (stage == null || !claimer.TryClaim(stage, rewardIndex, Transform))
            return;

        marker.Refresh();
        pulseReward.Refresh();
        Tweens.Scale(rewardRoot, Vector3.Zero, HideDuration).Ease(Ease.InBack).OnComplete(FinishClaim);
    }

    private void FinishClaim()
    {
        // The tween left the scale at zero. Without this the next gift shown here would be
        // invisible.
        rewardRoot.LocalScale = usualScale;
        Object.SetActive(false);
        stageCard.RefreshCountRewards();
    }

    private void Ctor(CStageRewardClaimer claimer, CRewardView.Factory rewardViewFactory, CMainMenuManager mainMenuManager, CPulseItemsManager pulseItemsManager)
    {
        this.claimer = claimer;
        this.rewardViewFactory = rewardViewFactory;
        usualScale = rewardRoot.LocalScale;
        marker.SetupDependencies(mainMenuManager);
        marker.Init(() => CanClaim, null);
        pulseReward.Init(() => CanClaim, pulseItemsManager);
        Listen(button.Click, TryToGetReward);
    }
}
