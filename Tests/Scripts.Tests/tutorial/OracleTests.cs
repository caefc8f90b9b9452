/*
 * Checks the stories that open a chapter: the fight waits until the story is clicked away, the
 * lesson about autoplay follows it, and the words fit their panel. The first two tests play a real
 * fight through PlayedFight, while the last shows the texts one after another in an otherwise
 * blank scene.
 */
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class OracleTests
{
    private static readonly (int Width, int Height)[] Windows = [(1280, 720), (1024, 768), (1600, 720)];

    [Fact]
    public void A_chapter_begins_with_a_story_and_the_fight_waits_for_it()
    {
        using var played = new PlayedFight(wishes => wishes.unlockStage = 0);
        played.Enter(played.Stage(ECampaignChapterId.Chapter2, 0));
        played.Run.Run(seconds: 15);
        // Fifteen seconds on, the speaker is still there and no skill is selected, so the fight
        // has not begun without the player.
        Assert.Equal("Aveline", played.Game.TextOf("words/title"));
        Assert.Null(played.Hand.SelectedSkill);

        // Escape is pressed twice in this test. During the story it must not keep the click from
        // ending it, and in the player's turn it must open the pause menu.
        played.Run.Press(Key.Escape);
        played.Game.Click("story");
        Assert.False(played.Game.Resolve<COracle>().IsActive);
        played.AwaitTurn();
        played.Run.Press(Key.Escape);
        played.AwaitMenu(EMenuId.PauseMenu);
    }

    [Fact]
    public void Heroes_learn_to_fight_by_themselves_after_the_story()
    {
        using var played = new PlayedFight(
            wishes => (wishes.unlockStage, wishes.defaultCurrencies) = (0, [new() { id = ECurrencyId.PlayerXp, value = 1_800 }, new() { id = ECurrencyId.Energy, value = 9 }]),
            lessons: true);
        played.Enter(played.Stage(ECampaignChapterId.Chapter2, 0));
        played.Run.Run(seconds: 15);
        played.Game.Click("story");
        // The lesson follows the story directly, so the hand still has no skill selected.
        Assert.Equal(ETutorialTaskId.AutoplayText, played.Player.Tutorial.ActiveTask?.Id);
        Assert.Null(played.Hand.SelectedSkill);

        played.Run.Click("autoplay");
        Assert.False(played.Player.Tutorial.IsActive);
        Assert.True(played.Hand.AutoPlay);
        // Autoplay is on by now, and the fight must still come to a victory.
        played.Win();
    }

    [Fact]
    public void All_words_fit_into_their_panel()
    {
        using var game = new TestGame(scene: "Blank");
        var oracle = game.Resolve<COracle>();
        var (title, text) = (game.Run.Find<Label>("words/title"), game.Run.Find<Label>("words/text"));
        foreach (var language in (ELanguage[])[ELanguage.En, ELanguage.Cs])
        {
            game.Resolve<CQrTranslation>().SetLanguage(language);
            foreach (var (width, height) in Windows)
            {
                game.Run.Resize(width, height);
                foreach (var task in Enum.GetValues<ETutorialTaskId>().Where(HasWords))
                {
                    oracle.Show(task, COracle.EPersona.HornedDawnFanatic);
                    Check();
                }
                for (var chapter = ECampaignChapterId.Chapter1; chapter <= ECampaignChapterId.Chapter7; chapter++)
                {
                    // The result is asserted as well, so a chapter without words for stage 0 or 9
                    // fails and is not skipped.
                    Assert.True(oracle.TryShow(chapter, 0, stageBegin: true));
                    Check();
                    Assert.True(oracle.TryShow(chapter, 9, stageBegin: true));
                    Check();
                }
            }

            // Steps once so that the panel can take in the new text before it is measured. The
            // text may wrap and is checked by height, the title by width. Hiding the oracle lets
            // the next text start from a closed panel.
            void Check()
            {
                game.Run.Step();
                Assert.True(text.PreferredHeight <= text.Rectangle.Rect.Height, $"{language}, {Screen.Width}x{Screen.Height}: {text.Text}");
                Assert.True(title.PreferredWidth <= title.Rectangle.Rect.Width, title.Text);
                oracle.Hide();
            }
        }
    }

    /// <summary>
    /// The key ends in the task's number, so a task with the value 12 has words if Tutorial.Task.12
    /// exists. It needs a translation instance and is called after the game has started.
    /// </summary>
    private static bool HasWords(ETutorialTaskId task) => CTranslation.Instance!.KeyExists($"Tutorial.Task.{(int)task}");
}
