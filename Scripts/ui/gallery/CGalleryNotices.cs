/*
 * Sets up sample markers and banners on the real player and tutorial objects that Ctor receives.
 * OnStart makes a markers manager of its own, gives each marker its condition and registers it.
 * PlayLesson raises the tutorial's event, which reaches that manager as a pause, and SwitchNews
 * flips the one marker that depends on the player's state. ShowBanners adds finished tasks to the
 * player's list.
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
    private CMenuMarkersManager markersManager = null!;
    private bool isLesson;

    [Authored] private CImportantMenuMarker none = null!, one = null!, three = null!;
    [Authored] private CNoticeMenuMarker news = null!;
    [Authored] private CPulseItem pulsing = null!;

    protected override void OnStart()
    {
        markersManager = new CMenuMarkersManager(tutorial);
        // The event's flag is passed straight on: true when a lesson begins pauses the markers,
        // false lets them go on.
        Listen(tutorial.OnTutorialActiveChanged, markersManager.SetPauseAllMarkers);
        // These three have fixed answers: off with 0, on with 1 and on with 3.
        none.Init(() => false, () => 0);
        one.Init(() => true, () => 1);
        three.Init(() => true, () => 3);
        // The condition reads the player's state anew at each call, so nothing has to be set up
        // again after a change.
        news.Init(() => player.NoticeMarkerController.CanShowNewDailyQuestsMarker);
        pulsing.Init(() => true, pulseItemsManager);
        // The pulsing item is left out, since it gets its own manager in Init.
        foreach (var marker in (CBaseMenuMarker[])[none, one, three, news])
            markersManager.RegisterMarker(marker);
    }

    protected override void OnDestroy()
    {
        // The tutorial comes from outside, so an open lesson is ended here; its other listeners
        // would otherwise still take it as running.
        if (isLesson)
            PlayLesson();
    }

    /// <summary>Begins a lesson, beside which nothing else shall guide the player, or ends it.</summary>
    private void PlayLesson()
    {
        // Flipped before the event, so that listeners get the new state: the first call sends
        // true, the second false.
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
        // The marker is told to look again after either change.
        news.Refresh();
    }

    /// <summary>The gift for the time played is only told once the player has played so long.</summary>
    private void ShowBanners()
    {
        player.CompleteTasks.AddCompleteTask(new CCompleteQuestData(EQuestType.Daily, 2));
        player.CompleteTasks.AddCompleteTask(new CCompleteProgressionQuestData(player, player.ProgressionQuests.CurrentProgressionQuest.Config));
        player.CompleteTasks.AddCompleteTask(new CCompleteHeroPassQuest(new CBaseHeroPassQuestConfig(EHeroPassQuestId.WatchRewardedVideo, 1, [], true)));
        player.CompleteTasks.AddCompleteTask(new CCompletePassRewardsData(EPassRewardId.LeaguePass));
        player.CompleteTasks.AddCompleteTask(new CCompletePlayTimeData(player.PlayTimeRewards.GetReward(0), playTimeCounter));
    }

    private void Ctor(CPlayer player, CQrTutorial tutorial, CPulseItemsManager pulseItemsManager, CPlayTimeCounter playTimeCounter)
    {
        // Has to run before OnStart, which already uses the tutorial, the player and the pulse
        // manager.
        this.playTimeCounter = playTimeCounter;
        this.player = player;
        this.tutorial = tutorial;
        this.pulseItemsManager = pulseItemsManager;
    }
}
