/*
 * Walks from the play button over game modes, acts and stages to the party screen, then opens
 * three menus about missing energy, gold and level directly, and has Shoot take pictures on the
 * way. Each click needs the screen that the click before it opened, so the order is fixed. Nothing
 * is asserted about the pictures.
 */
using Client;
using ServerData;

namespace Scripts.Tests;

/// <summary>Pictures of the way into a fight, and of what can be missing there, in windows of all shapes.</summary>
[Collection("Engine")]
public sealed class CampaignPictureTests
{
    [WindowFact]
    public void The_way_into_a_fight_can_be_seen()
    {
        using var game = new TestGame(CampaignPlayer.Prepare, window: true);
        game.Click("play");
        Shoot("game modes");
        game.Click("campaign");
        Shoot("acts");
        game.Click("act2");
        Shoot("stages");
        game.Click("stage3/battle");
        game.Click("auto");
        game.Run.Run(1.5f);
        Shoot("party");

        game.Menus.OpenNotEnoughEnergyMenu(_ => { }, ECurrencyId.Energy, ERewardedVideoPlacement.FightVideoEnter, isAdsAvailable: true);
        Shoot("energy");
        game.Menus.CloseCurrentMenu();
        game.Menus.OpenNotEnoughCurrencyMenu(new SCurrency(ECurrencyId.Gold, -31_550), EMenuId.None, isAddAction: false);
        Shoot("gold");
        game.Menus.CloseCurrentMenu();
        game.Menus.OpenNotEnoughPlayerLevelMenu(15);
        Shoot("level");

        // Lets a second pass for the screen to settle, then takes three pictures; the window keeps
        // the last size, 1280x720, for the next clicks.
        void Shoot(string name)
        {
            game.Run.Run(1);
            foreach (var (width, height) in ((int, int)[])[(1024, 768), (1600, 720), (1280, 720)])
            {
                game.Run.Resize(width, height);
                game.Run.Step(3);
                game.Run.Shot($"way-{name} {width}x{height}");
            }
        }
    }
}
