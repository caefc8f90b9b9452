/*
 * Plays the game as an obedient beginner, so that tests can wait for any point of a lesson.
 * LearnUntil is the loop: it runs the game for a moment, checks the goal, and then does one thing,
 * which is to click where FindPlace points, to deal with a special case, or to let PlayOn take the
 * campaign further. At the first sight of a task, TryToEscape also checks that Escape does not
 * lead out of it. Steps keeps the tasks seen and lives as long as the pupil, across restarts of
 * the game.
 */
using System.Numerics;
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>A player who knows nothing of the game: clicks what lessons point at, and anywhere while somebody speaks. In between he goes on with the campaign.</summary>
internal sealed class Pupil(TestGame game)
{
    /// <summary>Shorter than the tutorial's own, which would hide the fault.</summary>
    private const float Patience = 14;

    /// <summary>
    /// Heroes are placed in this order, the one with the highest level first.
    /// </summary>
    private static readonly ECellType[] Cells = [ECellType.FrontLeft, ECellType.FrontRight, ECellType.FlankRight, ECellType.FlankLeft, ECellType.Back];

    /// <summary>
    /// Holds a task once, in the order of first sight, however often a lesson is repeated.
    /// </summary>
    public List<ETutorialTaskId> Steps { get; } = [];

    private CQrTutorial Tutorial => game.Player.Tutorial;

    /// <summary>
    /// Two limits apply: seconds is the budget for the whole call, and waited is the time since the
    /// pupil last did something. A round counts as 0.1 seconds, and what PlayOn or TryToEscape run
    /// is not counted.
    /// </summary>
    public void LearnUntil(Func<bool> isDone, float seconds = 120)
    {
        float waited = 0;
        while (true)
        {
            game.Run.Run(0.1f);
            (seconds, waited) = (seconds - 0.1f, waited + 0.1f);
            // Checked before acting, so the caller finds the game at the awaited task with nothing
            // clicked yet.
            if (isDone())
                return;

            // The place is the middle of the screen while the oracle speaks without a task or a
            // task wants input without an arrow. Otherwise it is the middle of the target area,
            // and null if there is none.
            if (FindPlace() is { } place)
            {
                if (Tutorial.ActiveTask is { } task && !Steps.Contains(task.Id))
                {
                    Steps.Add(task.Id);
                    TryToEscape();
                }
                game.Run.Click(place);
                waited = 0;
            }
            else if (Tutorial.ActiveTask == null && Scenes.Active.Name == "MainMenu" && game.Menus.OpenedMenus is [.., CPlayerLevelUpMenu { MenuState: EMenuState.Opened }])
            {
                game.Run.Click(new Vector2(Screen.Width, Screen.Height) / 2);
                waited = 0;
            }
            else if (Tutorial is { ActiveTask: null, ActiveSequenceId: ETutorialSequenceId.FirstFight } && Objects.FindAll<CPlayerController>() is [{ SelectedSkill: not null, PossibleTargets: [var enemy, ..] }])
            {
                // Between the tasks of the first fight nobody points at anything, so the pupil
                // attacks the first target he can reach.
                game.Run.Click(enemy.ClickPosition);
                waited = 0;
            }
            else if (!Tutorial.IsActive)
            {
                // This counts as acting, so outside of lessons only the budget can run out.
                PlayOn();
                waited = 0;
            }
            Assert.True(waited < Patience && seconds > 0, $"The lesson {Tutorial.ActiveSequenceId} waits at {Tutorial.ActiveTask?.Id} after {string.Join(", ", Steps)}");
        }
    }

    /// <summary>Where the lesson wants a click, if it does.</summary>
    public Vector2? FindPlace() =>
        Tutorial.ActiveTask is not { } task ? (game.Resolve<COracle>().IsActive ? new Vector2(Screen.Width, Screen.Height) / 2 : null)
        : task.InputAction != null && !task.ShowArrow ? new Vector2(Screen.Width, Screen.Height) / 2
        : Tutorial.TargetArea?.Center;

    /// <summary>A screen that a lesson needs stays open, and no other one covers it.</summary>
    private void TryToEscape()
    {
        // In a fight that the lesson holds, Escape must not bring up the pause menu.
        if (Tutorial.HoldsPlayer && Objects.FindAll<CGameMenuManager>() is [var menus])
        {
            game.Run.Press(Key.Escape);
            game.Run.Step(5);
            Assert.False(menus.IsMenuActive((int)EMenuId.PauseMenu), $"Escape pauses the fight at {Tutorial.ActiveTask?.Id}");
            return;
        }
        // In the main menu the check makes sense only when the lesson points at something and an
        // open menu could be closed.
        if (Scenes.Active.Name != "MainMenu" || Tutorial.TargetArea == null || game.Menus.OpenedMenus is not [.., { MenuState: EMenuState.Opened } menu])
            return;

        game.Run.Press(Key.Escape);
        Assert.True(menu.MenuState == EMenuState.Opened, $"Escape leads out of the lesson at {Tutorial.ActiveTask?.Id}");
    }

    /// <summary>
    /// Takes one step and returns, so that LearnUntil can notice a lesson that begins in between.
    /// </summary>
    private void PlayOn()
    {
        if (Objects.FindAll<CFightController>() is [{ } fight])
        {
            var menus = game.Run.Find<CGameMenuManager>();
            if (menus.OpenedMenus is [.., CFightResultMenu { MenuState: EMenuState.Opened } result])
            {
                game.Run.Run(3);
                // A lesson may have begun during the wait, or the menu may be gone, so both are
                // looked at again.
                if (!Tutorial.IsActive && result.Exists())
                    result.OpenLevelSelectMenu();
                return;
            }
            var hand = game.Run.Find<CPlayerController>();
            // A selected skill shows that the player has his turn, and only then is autoplay
            // switched on.
            if (hand.SelectedSkill != null)
                hand.SetAutoplay(true);
            fight.TimeController.SetTimescale(20);
        }
        else if (Scenes.Active.Name == "MainMenu" && game.Menus is { IsProcessingMenuManagement: false })
        {
            // Lessons come when nothing else is open.
            if (game.Menus.IsAnyMenuOpen)
            {
                game.Menus.TryToCloseCurrentMenu();
                return;
            }
            // Gives a lesson one second to begin before the next fight is started.
            game.Run.Run(1);
            if (Tutorial.IsActive)
                return;

            var stage = game.Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!.Chapters.Dungeons.SelectMany(act => act.Stages).First(stage => !stage.IsCompleted);
            // For a stage with two units, the hero with the highest level goes to FrontLeft and
            // the next one to FrontRight. The five cells are the upper limit.
            var party = game.Player.Heroes.HeroesList.OrderByDescending(hero => hero.Level).Zip(Cells).Take(stage.UnitsCount).ToDictionary(place => place.Second, CHero? (place) => place.First);
            Assert.True(game.Resolve<CFightStarter>().TryStart(stage, party, EMissionPayment.Energy));
            // Waits for the fight to exist, otherwise the next round would find the main menu and
            // start another.
            game.Run.RunUntil(() => Objects.FindAll<CFightController>().Length == 1, within: 60);
        }
    }
}
