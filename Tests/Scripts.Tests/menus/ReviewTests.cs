/*
 * Checks when an idle game asks the player for a rating in stars. TrySetReviewRequest is told of a
 * stage that gives an occasion, and BecomeIdle then opens and leaves the options so that the game
 * can come to its question. The first test is one long story in a single game: each step builds on
 * the rating and the settings that the steps before it have left, so their order matters.
 */
using Client;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class ReviewTests
{
    [Fact]
    public void After_an_act_the_game_asks_for_stars_until_it_gets_all_of_them()
    {
        using var game = new TestGame(player => player.SkipTutorial = ETutorialSequenceId.RankUp);
        Win(ECampaignChapterId.Chapter1);
        game.Run.Press(Engine.Key.Escape);
        game.Run.Run(1);
        // Escape closes the question without an answer, and -1 means that no rating has been given
        // yet.
        Assert.Equal(-1, game.Player.LastReviewScreeningRating);

        Win(ECampaignChapterId.Chapter2);
        game.Click("star4");
        Assert.Equal(4, game.Player.LastReviewScreeningRating);
        // Four stars do not end the matter: Win itself asserts that the question is there again
        // after this chapter.
        Win(ECampaignChapterId.Chapter3);
        game.Click("star5");
        game.Restart();

        // The five stars have outlived the restart, and from here on the last stage of a chapter
        // no longer brings up the question.
        Assert.Equal(5, game.Player.LastReviewScreeningRating);
        WinLast(ECampaignChapterId.Chapter4);
        BecomeIdle();
        Assert.False(game.Menus.IsAnyMenuOpen);

        // Those who love it are sent to the store, as soon as there is one.
        BecomeIdleAfter(ECampaignChapterId.Chapter2, 8);
        Assert.False(game.Menus.IsAnyMenuOpen);
        (CConfigAddresses.Instance!.DesktopStore, CConfigAddresses.Instance.DesktopStoreId) = ("https://store.example", "7");
        // The same occasion as before; only the store's address is new, so that alone makes the
        // difference.
        BecomeIdleAfter(ECampaignChapterId.Chapter2, 8);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.CustomReview));
        game.Click("later");
        Assert.False(game.Menus.IsAnyMenuOpen);

        // Where five stars lead there at once, nobody is asked twice.
        File.WriteAllText(Path.Combine(Engine.Folders.Data, "RemoteConfig.json"), """{ "ShowAppStoreReviewOnSuccessfulReviewScreening": true }""");
        var settings = game.Resolve<CQrFirebase>().Init();
        // The new setting counts only once Init has read the file, so the next occasion has to
        // wait for it.
        game.Run.RunUntil(() => settings.IsCompleted, within: 5);
        BecomeIdleAfter(ECampaignChapterId.Chapter2, 8);
        Assert.False(game.Menus.IsAnyMenuOpen);

        void BecomeIdleAfter(ECampaignChapterId chapter, int stage)
        {
            WinStage(chapter, stage);
            BecomeIdle();
        }

        void Win(ECampaignChapterId chapter)
        {
            WinLast(chapter);
            BecomeIdle();
            Assert.True(game.Menus.IsCurrentMenu(EMenuId.ReviewScreening));
        }

        void WinLast(ECampaignChapterId chapter) => WinStage(chapter, CCampaignConfig.StagesCount - 1);

        // No fight is played; the stage is handed over directly as if it had just been won.
        void WinStage(ECampaignChapterId chapter, int index) => game.Player.ReviewsState.TrySetReviewRequest(
            game.Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!.Chapters.Get(chapter).Stages[index]);

        void BecomeIdle()
        {
            game.Open(EMenuId.OptionsMenu);
            game.Click("back");
            game.Run.Run(1);
        }
    }

    [Fact]
    public void A_lesson_that_waits_comes_before_the_question()
    {
        using var game = new TestGame(player =>
        {
            player.SkipTutorial = ETutorialSequenceId.SecondSummoning;
            (player.unlockDifficulty, player.unlockChapter, player.unlockStage) = (ECampaignDifficultyId.Normal, 2, 1);
        }, scene: "Start", lessons: true);
        // Noted before the restart, so that the lesson and the question both wait when the game
        // comes up. An active task and no open menu show that the lesson went first.
        game.Player.ReviewsState.TrySetReviewRequest(game.Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!.Chapters.Dungeons[0].Stages[^1]);
        game.Restart();
        game.Run.Run(1);

        Assert.True(game.Player.Tutorial.HasActiveTask);
        Assert.False(game.Menus.IsAnyMenuOpen);
    }
}
