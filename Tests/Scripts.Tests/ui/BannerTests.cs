/*
 * Plays completed-task announcements through a running game and reads what the banner shows. Most
 * tests queue task data in the player's CompleteTasks, one calls the banner directly; then they
 * let game time pass and check the labels under "completedTask" or the banner's state flags. The
 * constructor steps the game first and only then takes the queue and the banner from it. The
 * lengths of the runs decide which announcement is expected on screen.
 */
using Client;
using ServerData;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class BannerTests : IDisposable
{
    /// <summary>
    /// Four seconds outlast an ordinary announcement, yet a lesson or a progression quest must
    /// still be there afterwards, because those wait for a click.
    /// </summary>
    private const float Long = 4;

    private readonly TestGame game = new(player => player.SkipTutorial = ETutorialSequenceId.RankUp);
    private readonly CCompleteTasksWrapper tasks;
    private readonly CCompleteTaskTable banner;

    public BannerTests()
    {
        game.Run.Step(5);
        tasks = game.Player.CompleteTasks;
        banner = game.Menus.CompleteTaskTable;
    }

    [Fact]
    public void Quests_of_a_fight_are_told_one_after_another_when_it_is_over()
    {
        // While this is false the quests only pile up: a second later nothing may be in progress.
        tasks.canShowTasks = false;
        tasks.AddCompleteTask(new CCompleteQuestData(EQuestType.Daily, 2));
        tasks.AddCompleteTask(new CCompleteQuestData(EQuestType.Weekly, 1));
        game.Run.Run(1);
        Assert.False(banner.IsProgress);

        tasks.canShowTasks = true;
        banner.TryShowCompleteTasks();
        game.Run.Run(1);
        Assert.StartsWith("Daily", TextOf("name"), StringComparison.Ordinal);
        Assert.Equal("Summon heroes", TextOf("description"));
        // This makes 3.5 seconds since the start, by which time the second quest must have
        // replaced the first.
        game.Run.Run(2.5f);
        Assert.StartsWith("Weekly", TextOf("name"), StringComparison.Ordinal);
        game.Run.Run(Long);
        Assert.False(banner.IsProgress);
    }

    [Theory]
    [InlineData(EMenuId.None)]
    [InlineData(EMenuId.ShopMenu)]          // makes room
    [InlineData(EMenuId.QuestsMenu)]        // changes its tab
    public void A_click_leads_to_the_reward_from_everywhere(EMenuId open)
    {
        if (open != EMenuId.None)
            game.Open(open);
        tasks.AddCompleteTask(new CCompleteQuestData(EQuestType.Daily, 2));
        game.Run.Run(1);
        game.Click("completedTask");
        game.Run.Run(1);
        // The whole list is compared, so a shop left open underneath fails the test, and so does a
        // quests menu opened twice.
        Assert.Equal([EMenuId.QuestsMenu], game.Menus.OpenedMenus.Select(menu => (EMenuId)menu.GetMenuId()));
    }

    [Fact]
    public void A_summoning_takes_the_banner_away_at_once_and_what_waits_comes_later()
    {
        tasks.AddCompleteTask(new CCompleteQuestData(EQuestType.Daily, 2));
        tasks.AddCompleteTask(new CCompleteQuestData(EQuestType.Monthly, 1));
        game.Run.Run(1);
        banner.StopProgressTable();
        game.Run.Run(Long);
        // Stopping drops the daily quest that was on show, so one of two is left. It has to stay
        // queued through the four seconds instead of appearing by itself.
        Assert.Equal(1, tasks.CountTasks);

        tasks.canShowTasks = true;
        banner.TryShowCompleteTasks();
        game.Run.Run(1);
        Assert.StartsWith("Monthly", TextOf("name"), StringComparison.Ordinal);
    }

    [Fact]
    public void A_lesson_keeps_the_banner_until_it_is_clicked()
    {
        banner.ShowTutorialNotification("Well done", "Your reward is waiting");
        game.Run.Run(Long);
        Assert.Equal("Well done", TextOf("name"));
        game.Click("completedTask/lesson");
        game.Run.Run(1);
        Assert.False(banner.IsPause);
        // The object can still be found after the click; it is hidden by its alpha.
        Assert.Equal(0, game.Run.Find<Engine.CanvasGroup>("completedTask").Alpha);
    }

    [Fact]
    public void A_banner_that_waits_to_be_clicked_goes_when_the_player_takes_the_reward_without_it()
    {
        var missions = game.Player.ProgressionQuests;
        tasks.AddCompleteTask(new CCompleteProgressionQuestData(game.Player, missions.CurrentProgressionQuest.Config));
        game.Run.Run(Long);
        Assert.True(banner.IsPause);
        // The reward is claimed on the quests themselves, without a click, so the banner has to
        // learn of it from there.
        missions.ProgressionQuestClaimed();
        game.Run.Run(1);
        Assert.False(banner.IsProgress);
    }

    public void Dispose() => game.Dispose();

    private string TextOf(string name) => game.TextOf($"completedTask/{name}");
}
