/*
 * Shows the star total of an act map and passes the star rewards on to their views. Init must hand
 * the menu to the reward views before one of them can be claimed, because a claim redraws through
 * that menu. ShowRewards then fills the texts and each view that has data.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>The stars that the player has, and what more of them bring.</summary>
public sealed class CLevelSelectProgressDifficulty : Component
{
    private CQrTranslation translation = null!;

    [Authored] private Label starsText = null!;
    [Authored] private Label countStarsText = null!;
    [Authored] private CLevelSelectProgressReward[] progressRewards = [];

    /// <summary>The greatest reward.</summary>
    [Authored] private CLevelSelectProgressReward lastReward = null!;

    public void Init(CActSelectMenuView menu)
    {
        lastReward.Init(menu);
        foreach (var reward in progressRewards)
            reward.Init(menu);
    }

    /// <param name="difficulty">None for the dungeons.</param>
    public void ShowRewards(CLevelSelectStarRewardsData rewardsData, CCampaignDifficulty? difficulty)
    {
        starsText.Text = difficulty == null ? translation.GetText("LevelSelectMenu.Stars", "") : translation.GetCampaignDifficultyStarsText(difficulty);
        countStarsText.Text = $"{CNumbers.Get(rewardsData.CountCurrentStars)}/{CNumbers.Get(rewardsData.CountNextStars)}";
        lastReward.SetRewardValue(rewardsData.LastReward, difficulty);
        // Pairs views and data by position and stops at the shorter list: with three views and two
        // rewards, the third view is not touched.
        foreach (var (reward, data) in progressRewards.Zip(rewardsData.ActiveRewards))
            reward.SetRewardValue(data, difficulty);
    }

    public void RefreshRewardsScaleTweens()
    {
        lastReward.RefreshScaleTween();
        foreach (var reward in progressRewards)
            reward.RefreshScaleTween();
    }

    private void Ctor(CQrTranslation translation) => this.translation = translation;
}
