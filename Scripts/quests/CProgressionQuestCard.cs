/*
 * Draws one mission of the chain by comparing its index with the player's current mission: done,
 * current or still to come. SetupData stores the config, builds the rewards and then calls
 * Refresh, which redraws only what changes with progress and can be repeated alone. The buttons
 * lead to the guide or to the claimer. The list of rewards is shared between building and
 * claiming, and its first entry is the experience.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>A mission of the chain. Only the current one has a button.</summary>
public sealed partial class CProgressionQuestCard : CPoolableItem<CProgressionQuestConfig>
{
    private const float LargestReward = 0.72f;
    private const float RewardsWidth = 242;

    /// <summary>With the space to the next one.</summary>
    private const float RewardWidth = 98;

    /// <summary>
    /// May be shorter than the list of rewards, since the factory can return no view, so do not
    /// match the two by index.
    /// </summary>
    private readonly List<CRewardView> rewardViews = [];
    /// <summary>
    /// The experience must stay first: Claim skips one entry and passes on the rest.
    /// </summary>
    private readonly List<IReward> rewards = [];
    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private CRewardView.Factory rewardViewFactory = null!;
    private IReward.Factory rewardFactory = null!;
    private CTaskGuide guide = null!;
    private CMissionClaimer claimer = null!;
    private CPulseItemsManager pulseItemsManager = null!;
    private CCampaignChapterConfigManager chapters = null!;
    private CCurrencyConfigManager currencies = null!;
    private CProgressionQuestConfig config = null!;

    [Authored] private CMissionPictures pictures = null!;
    [Authored] private Image frame = null!;
    [Authored] private Sprite usualFrame = null!;
    [Authored] private Sprite currentFrame = null!;
    [Authored] private RectTransform body = null!;
    [Authored] private CanvasGroup canvasGroup = null!;
    [Authored] private Label progressiveQuestText = null!;
    [Authored] private Label progressiveQuestIndex = null!;
    [Authored] private Label progressiveQuestDescription = null!;
    [Authored] private Label progressiveQuestHintText = null!;
    [Authored] private Image picture = null!;
    [Authored] private Slider progressBar = null!;
    [Authored] private Label progressText = null!;
    [Authored] private Transform rewardsParent = null!;
    [Authored] private Button gotoButton = null!;
    [Authored] private Button claimButton = null!;
    [Authored] private CPulseItem pulseClaimButton = null!;
    [Authored] private CPulseItem pulseGotoButton = null!;
    [Authored] private SceneObject claimedContainer = null!;
    [Authored] private float currentScale = 1.08f;
    [Authored] private float defaultCardAlpha = 0.7f;

    public override float Size => Transform.SizeDelta.X;

    /// <summary>
    /// Looked up at each use, because the current mission changes while the card stays on the
    /// screen.
    /// </summary>
    private CProgressionQuest Mission => player.ProgressionQuests.CurrentProgressionQuest;
    private bool IsActualMission => Mission.Index == config.Index;

    public override void SetupData(CProgressionQuestConfig data)
    {
        // Comes first because the picture, the rewards and Refresh all read the config.
        config = data;
        // Indexes start at 0, so the first of 50 missions reads 1/50.
        progressiveQuestIndex.Text = $"{config.Index + 1}/{CGameValuesConfig.ProgressionQuestsConfig.ProgressionQuests.Count}";
        progressiveQuestDescription.Text = translation.GetProgressionQuestDescription(config, player);
        progressiveQuestHintText.Text = translation.TryGetProgressionQuestHint(config, player);
        picture.Sprite = FindPicture();
        ShowRewards();
        Refresh();
    }

    /// <summary>After the mission has gone on, or another one has become the current one.</summary>
    public void Refresh()
    {
        // The second half covers a mission that has been claimed while it is still the current
        // one.
        var isDone = Mission.Index > config.Index || (IsActualMission && Mission.Claimed);
        progressiveQuestText.Text = translation.GetText(isDone ? "PreviousProgressionQuest" : IsActualMission ? "CurrentProgressionQuest" : "NextProgressionQuest");
        frame.Sprite = IsActualMission ? currentFrame : usualFrame;
        body.LocalScale = new(IsActualMission ? currentScale : 1);
        canvasGroup.Alpha = IsActualMission ? 1 : defaultCardAlpha;

        // Only the current mission has a live count. With mission 5 current, the card of 4 shows
        // its full count and the card of 6 shows 0.
        var done = isDone ? config.Count : IsActualMission ? Mission.DoneTasksCount : 0;
        // A mission that asks for nothing gets a full bar; the division would give 0/0, which is
        // not a number.
        progressBar.Value = config.Count == 0 ? 1 : (float)done / config.Count;
        progressText.Text = $"{CFormatter.GetNumberShort(done)}/{CFormatter.GetNumberShort(config.Count)}";

        gotoButton.Object.SetActive(IsActualMission && !Mission.IsComplete);
        claimButton.Object.SetActive(IsActualMission && Mission.CanClaimRewards);
        claimedContainer.SetActive(isDone);
        // The pulses ask whether their buttons are active, so they are refreshed after the buttons
        // have been switched.
        pulseClaimButton.Refresh();
        pulseGotoButton.Refresh();
        RefreshLesson();
    }

    private void ShowRewards()
    {
        // A pooled card is set up again for other missions, so the views of the previous one have
        // to go first.
        foreach (var view in rewardViews)
            Objects.Destroy(view.Object);
        rewardViews.Clear();
        rewards.Clear();
        // Added before the others, because Claim takes the first entry for the experience and the
        // first view for the place where it flies from.
        AddReward(rewardFactory.Create(new ServerData.CCurrencyReward(new SCurrency(ECurrencyId.PlayerXp, config.CountXp))));
        // A quest is created from the config just to list its currencies, as the player's current
        // one may be another mission.
        foreach (var reward in player.ProgressionQuests.CreateNewProgressionQuest(config).GetCurrencies(player))
            AddReward(reward);
        // Shrinks the row to fit its width. Three rewards would allow 242 / 294 = 0.82 and are
        // held at 0.72; four give 242 / 392 = 0.62. The experience is in the list by now, so the
        // divisor is never 0.
        rewardsParent.LocalScale = new(Math.Min(LargestReward, RewardsWidth / (rewards.Count * RewardWidth)));
    }

    private void AddReward(IReward reward)
    {
        // Noted before the view is made, so a reward that has no view is still claimed.
        rewards.Add(reward);
        if (rewardViewFactory.Create(reward, rewardsParent, CRewardView.ELocation.Quests) is not { } view)
            return;

        // From here the view also gives the reward its start position, if the reward can fly; the
        // claim uses it later.
        rewardViews.Add(view);
        (reward as ISetVfxPosition)?.SetVfxStartPosition(view.GetRewardVfxStartPosition());
    }

    private Sprite? FindPicture() => config switch
    {
        CCompleteCampaignStageProgressionQuestConfig stage => chapters.GetConfig(stage.DungeonId)?.Icon,
        CCompleteDungeonProgressionQuestConfig { GameMode: EGameMode.Campaign } chapter => chapters.GetConfig(chapter.CampaignChapterId)?.Icon,
        CCompleteStageOnMaxStarsProgressionQuestConfig { GameMode: EGameMode.Campaign } stage => chapters.GetConfig(stage.CampaignChapterId)?.Icon,
        CLevelUpItemXTimesProgressionQuestConfig { ItemType: not EItemType.None } item => pictures.Get(item.ItemType),
        CRankUpItemXTimesProgressionQuestConfig { ItemType: not EItemType.None } item => pictures.Get(item.ItemType),
        CBuyCurrencyTraderOfferXTimesProgressionQuestConfig offer => currencies.GetConfig(offer.CurrencyId)?.Icon,
        _ => pictures.Get(config.Id),
    };

    /// <summary>The experience goes its own way.</summary>
    private void Claim() => claimer.TryClaim(rewards.Skip(1).ToArray(), rewardViews[0].GetRewardVfxStartPosition());

    private void Ctor(
        CPlayer player, CQrTranslation translation, CRewardView.Factory rewardViewFactory, IReward.Factory rewardFactory, CTaskGuide guide,
        CMissionClaimer claimer, CPulseItemsManager pulseItemsManager, CCampaignChapterConfigManager chapters, CCurrencyConfigManager currencies)
    {
        this.player = player;
        this.translation = translation;
        this.rewardViewFactory = rewardViewFactory;
        this.rewardFactory = rewardFactory;
        this.guide = guide;
        this.claimer = claimer;
        this.pulseItemsManager = pulseItemsManager;
        this.chapters = chapters;
        this.currencies = currencies;
        // The mission is read at the click, so the guide gets the one that is current then.
        Listen(gotoButton.Click, () => this.guide.GoTo(Mission));
        Listen(claimButton.Click, Claim);
        // The condition checks the whole hierarchy, so a button under a hidden parent does not
        // pulse.
        pulseClaimButton.Init(() => claimButton.Object.ActiveInHierarchy, pulseItemsManager);
        pulseGotoButton.Init(() => gotoButton.Object.ActiveInHierarchy, pulseItemsManager);
    }
}
