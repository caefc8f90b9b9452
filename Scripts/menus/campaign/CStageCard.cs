/*
 * Fills one row of the stage list, and is used again for other stages through a pool. Setup writes
 * each part anew, as a reused card still has the look of its former stage; the cost and the battle
 * button are left to CStageButton, the gifts to the reward cards. The stage is remembered, so
 * RefreshCountRewards can later be called alone when only the gifts have changed.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>A stage in the list: who waits there, how the player has done, and what the first victory brings.</summary>
public sealed class CStageCard : Component, ISimplePoolable
{
    private CQrTranslation translation = null!;
    private CAffinityConfigManager affinityConfigManager = null!;

    [Authored] private Image background = null!;
    [Authored] private Sprite usualBackground = null!;

    /// <summary>Of the stage to play next.</summary>
    [Authored] private Sprite nextBackground = null!;

    [Authored] private Image medal = null!;
    [Authored] private Sprite usualMedal = null!;
    [Authored] private Sprite nextMedal = null!;
    [Authored] private Label stageText = null!;
    [Authored] private Stars stars = null!;
    [Authored] private Label levelText = null!;

    /// <summary>One for each affinity.</summary>
    [Authored] private Image[] powerImages = [];

    [Authored] private SceneObject timeParent = null!;
    [Authored] private Label timeText = null!;

    /// <summary>The steps to the next stage.</summary>
    [Authored] private SceneObject way = null!;

    /// <summary>As many as a stage can have.</summary>
    [Authored] private CLevelSelectAnimateRewardItem[] rewardCards = [];

    [Authored] private SceneObject completeRewardsStatus = null!;
    [Authored] private CStageButton battleButton = null!;
    [Authored] private SceneObject navigationArrow = null!;

    private CFixedStage stage = null!;

    public RectTransform RectTransform => (RectTransform)Transform;
    public Button BattleButton => battleButton.Button;
    public Button FirstRewardButton => rewardCards[0].Button;

    /// <param name="hasArrow">Beginners are shown the stage to play next.</param>
    public void Setup(CStageSelectMenu menu, CFixedStage stage, int index, bool hasArrow)
    {
        this.stage = stage;
        // A card from the pool may sit anywhere among its siblings, so the index puts it in its
        // place in the list.
        Transform.SiblingIndex = index;
        Object.Name = $"stage{CNumbers.Get(index + 1)}";
        Object.SetActive(true);

        // Locked and completed stages both get the usual look; only an open one that is not yet
        // completed stands out.
        var isNext = stage is { IsUnlocked: true, IsCompleted: false };
        background.Sprite = isNext ? nextBackground : usualBackground;
        navigationArrow.SetActive(isNext && hasArrow);
        medal.Sprite = isNext ? nextMedal : usualMedal;
        way.SetActive(!stage.Dungeon.IsLastStage(index));
        stageText.Text = CNumbers.Get(index + 1);
        stars.Count = stage.StarsCount;
        levelText.Text = $"{translation.GetText("Level")} {CNumbers.Get(stage.EnemyLevel)}";
        // A time of zero hides the whole time display, so the text written next is not seen then.
        timeParent.SetActive(stage.FastestTime > 0);
        timeText.Text = CFormatter.FormatTime(stage.FastestTime);
        SetAffinities(stage.Affinities);
        battleButton.Setup(menu, stage);
        // The loop runs over the cards, not the gifts, so a card is also told its index when the
        // stage has fewer gifts than cards.
        for (var i = 0; i < rewardCards.Length; i++)
            rewardCards[i].SetRewardValue(this, stage, i);
        // The mark needs at least one first-time gift and none left to take. A stage without gifts
        // therefore does not count as emptied.
        RefreshCountRewards();
    }

    /// <summary>A gift has been taken.</summary>
    public void RefreshCountRewards() => completeRewardsStatus.SetActive(stage.FirstTimeCompleteRewards.Length > 0 && stage.GetAvailableRewards() == 0);

    /// <summary>
    /// Nothing to do, as Setup switches the object on by itself.
    /// </summary>
    public void Enable()
    {
    }

    /// <summary>
    /// Hides the card at once and reports back within the same call, since no animation has to end
    /// first.
    /// </summary>
    public void Disable(Action onComplete)
    {
        Object.SetActive(false);
        onComplete();
    }

    private void SetAffinities(IReadOnlySet<EAffinity> affinities)
    {
        foreach (var image in powerImages)
            image.Object.SetActive(false);
        // Zip stops at the shorter side: with three images and two affinities the third image
        // stays off. The set has no order of its own, so sorting keeps the icons in the same order
        // on all cards.
        foreach (var (image, affinity) in powerImages.Zip(affinities.Order()))
        {
            image.Object.SetActive(true);
            image.Sprite = affinityConfigManager.GetConfig(affinity)!.Icon;
        }
    }

    private void Ctor(CQrTranslation translation, CAffinityConfigManager affinityConfigManager)
    {
        this.translation = translation;
        this.affinityConfigManager = affinityConfigManager;
    }
}
