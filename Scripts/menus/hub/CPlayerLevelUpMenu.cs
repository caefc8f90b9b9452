/*
 * Works through a queue of reached levels, showing one at a time with its gifts.
 * CMainMenuManager.OpenPlayerLevelUpMenu fills the queue, through Initialize for a new screen and
 * AddNextPlayerLevel for one that is already active. ShowLevelData takes a level out and starts
 * GiveRewards, which fills the cards and claims the gifts. The close button and Escape both lead
 * to the next level until the queue is empty, and only then to closing. MenuOpenEnd and
 * MenuCloseEnd also move the lessons on.
 */
using System.Collections;
using System.Globalization;
using Engine;
using ServerData;

namespace Client;

/// <summary>Celebrates the player's new levels, one after another, and hands out their gifts.</summary>
public sealed class CPlayerLevelUpMenu : CMenu
{
    private const float CountingSeconds = 0.5f;

    /// <summary>
    /// Levels still to be shown. The one on screen has already been taken out, so an empty queue
    /// means that the last one is showing.
    /// </summary>
    private readonly Queue<int> openLevels = [];
    private CPlayer player = null!;
    private IReward.Factory rewardFactory = null!;
    private CAudioController audioController = null!;

    [Authored] private Label heroLevelText = null!;
    [Authored] private CCurrencyRewardView[] rewards = [];
    [Authored] private Button closeButton = null!;

    /// <summary>
    /// Must run before the screen starts to open, since MenuOpenStart takes the first level from
    /// the queue.
    /// </summary>
    public void Initialize(int openLevel)
    {
        openLevels.Clear();
        openLevels.Enqueue(openLevel);
    }

    /// <summary>Another level to celebrate after this one.</summary>
    public void AddNextPlayerLevel(int level) => openLevels.Enqueue(level);

    /// <summary>
    /// With levels 5 and 6 reached, 5 shows at opening, the first call shows 6 and the second
    /// closes the screen.
    /// </summary>
    public void TryToCloseMenu()
    {
        if (openLevels.Count > 0)
            ShowLevelData();
        else
            QueuCloseThisMenu();
    }

    /// <summary>No level is passed over.</summary>
    public override void Escape(Action<VornEngine.CMenuBase>? onComplete = null) => TryToCloseMenu();

    protected override void MenuOpenStart()
    {
        base.MenuOpenStart();
        ShowLevelData();
    }

    /// <summary>
    /// Starts the text tasks of the FirstLevelUp and RankUp sequences; MenuCloseEnd ends those
    /// tasks and goes on with the next task of each sequence.
    /// </summary>
    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        audioController.PlayClip(EAudioClipId.Ui_NewLevelPlayer);

        var tutorial = player.Tutorial;
        tutorial.SetTaskDone(ETutorialTaskId.RankUpInitBlockBeforeLevelUp);
        tutorial.TryActivateTutorial(ETutorialSequenceId.FirstLevelUp, ETutorialTaskId.FirstHeroLevelUpLevelUpText);
        if (tutorial.IsActiveSequence(ETutorialSequenceId.ShowCompleteNotification))
            tutorial.SetTaskDone(ETutorialTaskId.ShowCompleteNotificationOpenLevelUpMenu);
        tutorial.TryActivateTutorial(ETutorialSequenceId.RankUp, ETutorialTaskId.RankUpInitText);
    }

    /// <summary>A new level often begins a lesson.</summary>
    protected override void MenuCloseEnd()
    {
        base.MenuCloseEnd();
        // Whoever is led elsewhere has not seen all levels.
        while (openLevels.TryDequeue(out var level))
            player.LevelProgress.ClaimGifts(level);

        // Words about the new level end with it. The next steps would wait for them.
        player.Tutorial.SetTaskDone(ETutorialTaskId.FirstHeroLevelUpLevelUpText);
        player.Tutorial.SetTaskDone(ETutorialTaskId.RankUpInitText);
        player.Tutorial.TryActivateTutorial(ETutorialSequenceId.FirstLevelUp, ETutorialTaskId.FirstHeroLevelUpGoToHeroesMenu);
        player.Tutorial.TryActivateTutorial(ETutorialSequenceId.RankUp, ETutorialTaskId.RankUpGoToHeroesMenu);
        player.Tutorial.TryActivateTutorial(ETutorialSequenceId.ShowCompleteNotification, ETutorialTaskId.ShowCompleteNotificationNavigateToCompleteNextMission);
    }

    private void Ctor(CPlayer player, IReward.Factory rewardFactory, CAudioController audioController)
    {
        (this.player, this.rewardFactory, this.audioController) = (player, rewardFactory, audioController);
        Listen(closeButton.Click, TryToCloseMenu);
    }

    /// <summary>
    /// Taking the level out here keeps the loop in MenuCloseEnd from claiming its gifts a second
    /// time.
    /// </summary>
    private void ShowLevelData()
    {
        if (!openLevels.TryDequeue(out var level))
            return;

        heroLevelText.Text = level.ToString(CultureInfo.InvariantCulture);
        Run(GiveRewards(level));
    }

    private IEnumerator GiveRewards(int level)
    {
        // A level without configured rewards yields an empty list: all cards are hidden, and the
        // level is still claimed below.
        var gifts = CGameValuesConfig.PlayerLevelConfig.GetRewards(level) ?? [];
        for (var i = 0; i < rewards.Length; i++)
        {
            // Hides cards left over from a level with more gifts: with 3 cards and 2 gifts, the
            // card at index 2 goes dark.
            rewards[i].Object.SetActive(i < gifts.Length);
            if (i >= gifts.Length)
                continue;

            rewards[i].Show((CCurrencyReward)rewardFactory.Create(new ServerData.CCurrencyReward(gifts[i])), CRewardView.ELocation.None);
            rewards[i].RefreshValue(gifts[i].Value, useAnimation: true, CountingSeconds);
        }
        // The cards take their places in this frame. Coins fly from there.
        yield return null;
        // The delegate maps a gift's index to the card with the same index, so cards and gifts
        // must keep the same order.
        player.LevelProgress.ClaimGifts(level, i => rewards[i].GetRewardVfxStartPosition());
    }
}
