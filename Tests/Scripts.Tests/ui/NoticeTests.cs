/*
 * Covers the notice marks in two layers: the controller that remembers which notices are open and
 * keeps them across a restart, and the mark on screen that shows a count. The first two tests
 * restart the game to force a save and a load. The last one drives a mark through the tutorial
 * event and Refresh, and reads its alpha and its text.
 */
using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class NoticeTests : IDisposable
{
    private readonly TestGame game = new(player => player.SkipTutorial = ETutorialSequenceId.RankUp);

    /// <summary>
    /// Fetched anew at each use, so that no test holds on to a controller from before a restart.
    /// </summary>
    private CNoticeMarkerController Notices => game.Player.NoticeMarkerController;

    [Fact]
    public void Notices_that_nobody_has_looked_at_are_there_again_after_a_restart()
    {
        Notices.ShowMarker(EMenuMarkerId.LeaguePassRefreshRewards);
        Notices.ShowMarker(EMenuMarkerId.NewDailyQuests);
        // Shown and then hidden, this one must stay away after the restart, like the hero pass one
        // that was never shown.
        Notices.HideMarker(EMenuMarkerId.NewDailyQuests);
        game.Restart();

        Assert.True(Notices.CanShowRefreshLeaguePassRewardsMarker);
        Assert.False(Notices.CanShowNewDailyQuestsMarker);
        Assert.False(Notices.CanShowRefreshHeroPassRewardsMarker);
    }

    [Fact]
    public void A_damaged_file_costs_the_notices_and_nothing_else()
    {
        Notices.ShowMarker(EMenuMarkerId.LeaguePassRefreshRewards);
        // Single also proves that the notices were written to exactly one file before it is
        // spoiled.
        var file = Assert.Single(Directory.GetFiles(Folders.Data, "MarkersData_?*"));
        File.WriteAllText(file, "nonsense");
        game.Restart();
        game.Run.Expect("CSave");
        Assert.False(Notices.CanShowRefreshLeaguePassRewardsMarker);
    }

    [Fact]
    public void A_lesson_hides_all_marks_and_its_end_brings_them_back()
    {
        var count = 3;
        var mark = Add();
        Assert.Equal((1f, "3"), Look(mark));

        // Raises the event directly instead of playing a lesson. The mark turns invisible through
        // its alpha but still counts as active.
        game.Player.Tutorial.OnTutorialActiveChanged.Invoke(true);
        Assert.Equal(0, Look(mark).Alpha);
        Assert.True(mark.IsActive);

        // Changed while the mark is hidden and without a Refresh, so the end of the lesson has to
        // read the count again. A count of one shows the mark without a number.
        count = 1;
        game.Player.Tutorial.OnTutorialActiveChanged.Invoke(false);
        Assert.Equal((1f, ""), Look(mark));

        count = 0;
        // No event announces this change, so the mark has to be told to read the count.
        mark.Refresh();
        Assert.Equal(0, Look(mark).Alpha);
        Assert.False(game.Menus.MarkersManager.HasAnyActiveImportantMarker());

        CImportantMenuMarker Add()
        {
            var made = game.Resolve<Container>().Instantiate(Content.Find<CImportantMenuMarker>("Notice")!, game.Menus.Transform);
            // Both functions capture the local count, so the test steers the mark just by
            // assigning to it.
            made.Init(() => count > 0, () => count);
            return made;
        }
    }

    public void Dispose() => game.Dispose();

    private static (float Alpha, string Number) Look(CImportantMenuMarker mark) =>
        (mark.Object.Get<CanvasGroup>()!.Alpha, mark.Transform.Find("text")!.Object.Get<Label>()!.Text);
}
