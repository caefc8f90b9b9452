/*
 * Clicks from the game modes over the acts, a claimed reward and the stages to the party menu in a
 * real window, taking a picture after each step; each click needs the screen that the one before
 * has opened.
 */
namespace Scripts.Tests;

/// <summary>From the main menu over the map to a stage, and back.</summary>
[Collection("Engine")]
public sealed class CampaignWayTests
{
    [WindowFact]
    public void Pictures()
    {
        using var game = new TestGame(CampaignPlayer.Prepare, window: true);
        game.Menus.OpenGameModesMenu();
        game.Run.Run(1);
        game.Run.Shot("way-1modes");
        game.Click("campaign");
        game.Run.Run(1);
        game.Run.Shot("way-2acts");
        game.Click("reward1");
        game.Run.Run(1);
        game.Run.Shot("way-3claimed");
        game.Click("act2");
        game.Run.Run(1);
        game.Run.Shot("way-4stages");
        game.Click("stage3/battle");
        game.Run.Run(1);
        game.Run.Shot("way-5party");
    }
}
