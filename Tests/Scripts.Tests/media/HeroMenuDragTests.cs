/*
 * Opens the heroes menu, waits until the hero may be turned and its scene has a camera controller,
 * and drags across "turnHero" to prove that nothing in the menu blocks the way.
 */
using System.Numerics;
using Client;
using Engine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class HeroMenuDragTests
{
    [Fact]
    public void The_heroes_menu_leaves_room_to_turn_the_hero()
    {
        using var game = new TestGame();
        game.Open(EMenuId.HeroesMenu);
        game.Run.RunUntil(() => game.Menus.GetMenu<CHeroesMenu>(EMenuId.HeroesMenu)!.CanRotate && Objects.FindAll<CHeroSceneCameraController>().Length > 0, within: 10);
        game.Run.Run(seconds: 1);

        game.Run.Drag("turnHero", new Vector2(80, 0));
        Assert.NotEqual(0, game.Run.Find<Transform>("follow").Euler.Y);
    }
}
