/*
 * Shows one reward for collected stars, with its progress, and claims it on a click.
 * SetRewardValue stores the data and rebuilds the card, and CanClaim is computed from that data
 * whenever the marker or pulse asks. After a successful claim the view does not update itself but
 * has the whole menu show its rewards again.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>What so many stars bring. A click takes it.</summary>
public sealed class CLevelSelectProgressReward : Component
{
    private CStageRewardClaimer claimer = null!;
    private CRewardView.Factory rewardViewFactory = null!;
    private CActSelectMenuView menu = null!;

    [Authored] private Slider progress = null!;
    [Authored] private Label countStarsText = null!;

    /// <summary>The reward's card goes here, and the reward flies from here.</summary>
    [Authored] private RectTransform rewardContainer = null!;

    [Authored] private SceneObject completeStatus = null!;
    [Authored] private Button button = null!;
    [Authored] private CImportantMenuMarker marker = null!;
    [Authored] private CPulseItem pulseReward = null!;

    private CLevelSelectDifficultyRewardData? data;
    /// <summary>
    /// None for the dungeons. It is kept only to tell the claimer whose stars are meant.
    /// </summary>
    private CCampaignDifficulty? difficulty;
    private CRewardView? rewardCardView;

    /// <summary>
    /// A progress of 0.5 is not enough, while 1 or more can be claimed until IsClaimed is set.
    /// Missing data fails the pattern, so nothing is claimable before the first SetRewardValue.
    /// </summary>
    private bool CanClaim => data is { CurrentProgress: >= 1, RewardStars.Reward.IsClaimed: false };

    public void Init(CActSelectMenuView menu) => this.menu = menu;

    public void SetRewardValue(CLevelSelectDifficultyRewardData data, CCampaignDifficulty? difficulty)
    {
        (this.data, this.difficulty) = (data, difficulty);
        // Each call creates a new card, so the old one must go or the cards would pile up in the
        // container.
        if (rewardCardView != null)
            Objects.Destroy(rewardCardView.Object);
        rewardCardView = rewardViewFactory.Create(data.RewardStars.Reward.Reward, rewardContainer, CRewardView.ELocation.Quests);

        countStarsText.Text = CNumbers.Get(data.RewardStars.CountStars);
        progress.Value = data.CurrentProgress;
        completeStatus.SetActive(data.RewardStars.Reward.IsClaimed);
        marker.Refresh();
        RefreshScaleTween();

        // What can be taken is not explained any more.
        rewardCardView?.SetEnableShowInfoMenu(!CanClaim);
    }

    public void RefreshScaleTween() => pulseReward.Refresh();

    private void TryToGetReward()
    {
        // CanClaim is not asked here, so the claimer's answer alone decides whether the menu is
        // redrawn.
        if (data != null && claimer.TryClaimStars(difficulty, data.Index, rewardContainer))
            menu.ShowRewards();
    }

    private void Ctor(CStageRewardClaimer claimer, CRewardView.Factory rewardViewFactory, CMainMenuManager mainMenuManager, CPulseItemsManager pulseItemsManager)
    {
        this.claimer = claimer;
        this.rewardViewFactory = rewardViewFactory;
        marker.SetupDependencies(mainMenuManager);
        marker.Init(() => CanClaim, null);
        pulseReward.Init(() => CanClaim, pulseItemsManager);
        Listen(button.Click, TryToGetReward);
    }
}
