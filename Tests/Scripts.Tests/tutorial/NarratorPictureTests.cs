/*
 * Takes pictures of the story told at stages 0 and 9 of chapters 1 to 7, in three combinations of
 * language and window size, which makes 42. Nothing is asserted, so the pictures are for people to
 * look at.
 */
using Client;
using ServerData;

namespace Scripts.Tests;

/// <summary>Pictures of those who speak to the player.</summary>
[Collection("Engine")]
public sealed class NarratorPictureTests
{
    [WindowFact]
    public void Everybody_speaks_in_every_window()
    {
        using var game = new TestGame(scene: "Blank", window: true);
        var oracle = game.Resolve<COracle>();
        foreach (var (language, width, height) in ((ELanguage, int, int)[])[(ELanguage.En, 1280, 720), (ELanguage.Cs, 1024, 768), (ELanguage.Cs, 1600, 720)])
        {
            game.Resolve<CQrTranslation>().SetLanguage(language);
            game.Run.Resize(width, height);
            foreach (var stage in (int[])[0, 9])
            {
                for (var chapter = ECampaignChapterId.Chapter1; chapter <= ECampaignChapterId.Chapter7; chapter++)
                {
                    oracle.TryShow(chapter, stage, stageBegin: true);
                    game.Run.Step(frames: 10, seconds: 0.1);
                    // The name leaves out language and height. The three widths differ, so no
                    // picture replaces another.
                    game.Run.Shot($"Story {(int)chapter}-{stage} {width}");
                    oracle.Hide();
                }
            }
        }
    }
}
