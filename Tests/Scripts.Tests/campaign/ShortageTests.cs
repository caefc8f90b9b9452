/*
 * Opens each menu that tells the player of a shortage, of gold, ambrosia, the two kinds of energy
 * and player level, and takes a picture of it in a real window. Nothing is asserted; the pictures
 * are for looking at.
 */
using Client;
using ServerData;

namespace Scripts.Tests;

/// <summary>What the player is told when something is missing, and where that leads.</summary>
[Collection("Engine")]
public sealed class ShortageTests
{
    [WindowFact]
    public void Pictures()
    {
        using var game = new TestGame(CampaignPlayer.Prepare, window: true);
        // The shortage is given as a negative amount: 31,550 gold are lacking here, and one
        // ambrosia below.
        game.Menus.OpenNotEnoughCurrencyMenu(new SCurrency(ECurrencyId.Gold, -31_550), EMenuId.None, false);
        game.Run.Run(1);
        game.Run.Shot("way-gold");
        // Clears the screen, so the next picture shows one menu alone.
        game.Menus.KillAllMenus();
        game.Menus.OpenNotEnoughCurrencyMenu(new SCurrency(ECurrencyId.Ambrosia3Rank, -1), EMenuId.None, true);
        game.Run.Run(1);
        game.Run.Shot("way-ambrosia");
        game.Menus.KillAllMenus();
        game.Menus.OpenNotEnoughEnergyMenu(_ => { }, ECurrencyId.Energy, ERewardedVideoPlacement.FightVideoEnter, true);
        game.Run.Run(1);
        game.Run.Shot("way-energy");
        game.Menus.KillAllMenus();
        game.Menus.OpenNotEnoughEnergyMenu(_ => { }, ECurrencyId.ArenaEnergy, ERewardedVideoPlacement.ArenaVideoEnter, true);
        game.Run.Run(1);
        game.Run.Shot("way-arenaenergy");
        game.Menus.KillAllMenus();
        game.Menus.OpenNotEnoughPlayerLevelMenu(7);
        game.Run.Run(1);
        game.Run.Shot("way-level");
    }
}
