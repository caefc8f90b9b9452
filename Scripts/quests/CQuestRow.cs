using Engine;

namespace Client;

/// <summary>Shows a quest: how far it is, what it pays, and the one button that it has at the moment. Its owner says what the buttons do.</summary>
public sealed class CQuestRow : Component
{
    private readonly List<CRewardView> rewardViews = [];
    private readonly List<IReward> rewards = [];
    private CQrTranslation translation = null!;
    private CPlayer player = null!;
    private CRewardView.Factory rewardViewFactory = null!;
    private CQuest quest = null!;
    private bool isLocked;

    [Authored] private Image frame = null!;
    [Authored] private Sprite usualFrame = null!;

    /// <summary>While rewards wait.</summary>
    [Authored] private Sprite readyFrame = null!;

    [Authored] private Color usualColor;
    [Authored] private Color lockedColor;
    [Authored] private Label description = null!;
    [Authored] private Slider progress = null!;
    [Authored] private Label progressText = null!;
    [Authored] private Transform rewardsParent = null!;
    [Authored] private SceneObject claimed = null!;
    [Authored] public Button ClaimButton { get; private set; } = null!;
    [Authored] public Button GoButton { get; private set; } = null!;

    /// <summary>In place of all others while the quest is only for owners of the premium pass.</summary>
    [Authored] public Button PremiumButton { get; private set; } = null!;

    [Authored] public CRewardedVideoButton VideoButton { get; private set; } = null!;

    /// <summary>Fly from where they are shown.</summary>
    public IReadOnlyList<IReward> Rewards => rewards;

    /// <param name="isLocked">It needs a premium pass, which the player does not have.</param>
    public void Show(CQuest quest, bool isLocked = false)
    {
        this.quest = quest;
        this.isLocked = isLocked;
        description.Text = quest.GetDescription(translation);
        description.Color = isLocked ? lockedColor : usualColor;
        ShowRewards();
        Refresh();
    }

    /// <summary>After the quest has changed.</summary>
    public void Refresh()
    {
        var done = Math.Min(quest.DoneTasksCount, quest.MaxTasksCount);
        progress.Value = quest.MaxTasksCount == 0 ? 1 : (float)done / quest.MaxTasksCount;
        progressText.Text = $"{CFormatter.GetNumberShort(done)}/{CFormatter.GetNumberShort(quest.MaxTasksCount)}";
        var canClaim = quest.CanClaimRewards && !isLocked;
        frame.Sprite = canClaim ? readyFrame : usualFrame;

        PremiumButton.Object.SetActive(isLocked && !quest.Claimed);
        GoButton.Object.SetActive(!quest.IsComplete && !isLocked);
        ClaimButton.Object.SetActive(canClaim);
        VideoButton.Object.SetActive(quest.CanClaimVideoRewards);
        claimed.SetActive(quest.Claimed && !quest.CanClaimVideoRewards);
    }

    private void ShowRewards()
    {
        foreach (var view in rewardViews)
            Objects.Destroy(view.Object);
        rewardViews.Clear();
        rewards.Clear();
        foreach (var reward in quest.GetCurrencies(player))
        {
            rewards.Add(reward);
            if (rewardViewFactory.Create(reward, rewardsParent, CRewardView.ELocation.Quests) is not { } view)
                continue;

            rewardViews.Add(view);
            view.SwitchToGrayscale(isLocked);
            (reward as ISetVfxPosition)?.SetVfxStartPosition(view.GetRewardVfxStartPosition());
        }
    }

    private void Ctor(CQrTranslation translation, CPlayer player, CRewardView.Factory rewardViewFactory)
    {
        this.translation = translation;
        this.player = player;
        this.rewardViewFactory = rewardViewFactory;
    }
}
