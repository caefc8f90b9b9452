/*
 * Shows three markers with fixed answers, one that follows the player's notices, and a pulsing
 * item. OnStart creates the markers manager, sets the markers up and then registers them.
 * PlayLesson raises the tutorial's event, which reaches the manager through the listener added at
 * the start. SwitchNews turns a notice on or off, and ShowBanners hands finished tasks to the
 * player's CompleteTasks.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Marks that wait for the player, also after a restart, and one banner of each kind.</summary>
public sealed class CGalleryNotices : Component
{
    private CPlayer player = null!;
    private CQrTutorial tutorial = null!;
    private CPulseItemsManager pulseItemsManager = null!;
    private CPlayTimeCounter playTimeCounter = null!;
    private CQrTranslation translation = null!;
    private CMenuMarkersManager markersManager = null!;
    private bool isLesson;

    [Authored] private CImportantMenuMarker none = null!, one = null!, three = null!;
    [Authored] private CNoticeMenuMarker news = null!;
    [Authored] private CPulseItem pulsing = null!;

    protected override void OnStart()
    {
        // Made here and not received through Ctor, so the markers registered below are given to
        // this manager alone.
        markersManager = new CMenuMarkersManager(tutorial);
        Listen(tutorial.OnTutorialActiveChanged, markersManager.SetPauseAllMarkers);
        // Markers take functions for whether they show and for their count; this one stands for
        // the state with nothing to show.
        none.Init(() => false, () => 0);
        one.Init(() => true, () => 1);
        three.Init(() => true, () => 3);
        // Reads the notice when it is called, so a later Refresh finds the state of that moment.
        news.Init(() => player.NoticeMarkerController.CanShowNewDailyQuestsMarker);
        pulsing.Init(() => true, pulseItemsManager);
        foreach (var marker in (CBaseMenuMarker[])[none, one, three, news])
            markersManager.RegisterMarker(marker);
    }

    protected override void OnDestroy()
    {
        // The tutorial is passed in from outside, so its other listeners would go on believing in
        // a lesson if this object went away during one.
        if (isLesson)
            PlayLesson();
    }

    /// <summary>Begins a lesson, beside which nothing else shall guide the player, or ends it.</summary>
    private void PlayLesson()
    {
        // Flipped first, so the event carries the new state. Only the event is raised; no lesson
        // is started in the tutorial itself.
        isLesson = !isLesson;
        tutorial.OnTutorialActiveChanged.Invoke(isLesson);
    }

    private void SwitchNews()
    {
        var notices = player.NoticeMarkerController;
        if (notices.CanShowNewDailyQuestsMarker)
            notices.HideMarker(EMenuMarkerId.NewDailyQuests);
        else
            notices.ShowMarker(EMenuMarkerId.NewDailyQuests);
        // The notice was changed in the player's controller, so the marker is told to ask again.
        news.Refresh();
    }

    /// <summary>One of each kind. The mission comes last, because a first one stays until it is clicked.</summary>
    private void ShowBanners()
    {
        // Cut to whole seconds, so the gift's time is never later than the time played: 125.7
        // gives 125.
        var playedSeconds = (int)playTimeCounter.GetTotalPlayTimeSeconds();
        // The config holds a reward of its own, while the one passed beside it is the player's
        // entry 0.
        var gift = new CPlayTimeRewards.CPlayTimeReward(new CPlayTimeRewardConfig(playedSeconds, new ServerData.CNoAdsReward(0)), playTimeCounter, translation, player.PlayTimeRewards.GetReward(0).Reward, false);
        foreach (var task in (CCompleteTaskData[])
        [
            new CCompleteQuestData(EQuestType.Daily, 2),
            new CCompleteHeroPassQuest(new CBaseHeroPassQuestConfig(EHeroPassQuestId.WatchRewardedVideo, 1, [], true)),
            new CCompletePassRewardsData(EPassRewardId.LeaguePass),
            new CCompletePlayTimeData(gift),
            new CCompleteProgressionQuestData(player, player.ProgressionQuests.CurrentProgressionQuest.Config),
        ])
            player.CompleteTasks.AddCompleteTask(task);
    }

    private void Ctor(CPlayer player, CQrTutorial tutorial, CPulseItemsManager pulseItemsManager, CPlayTimeCounter playTimeCounter, CQrTranslation translation)
    {
        this.translation = translation;
        this.playTimeCounter = playTimeCounter;
        this.player = player;
        this.tutorial = tutorial;
        this.pulseItemsManager = pulseItemsManager;
    }
}
