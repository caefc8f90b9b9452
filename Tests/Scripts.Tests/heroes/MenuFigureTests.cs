/*
 * Tests the figure of a hero by itself, with no menu around it: its run to a place, its animation
 * states and the callbacks of its changes. Show takes an agent from the pool and dresses it as the
 * wanted hero; the tests then let time pass and look at it.
 */
using System.Numerics;
using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class MenuFigureTests
{
    [Fact]
    public void A_hero_runs_in_and_shows_off()
    {
        using var game = new TestGame();
        var hero = Show(game, EHeroId.Witch);
        var arrivals = 0;

        // Ten units are covered at five a second: after one second the figure is at -5, and after
        // 2.1 it has arrived and reported once.
        hero.Run(new Vector3(0, 0, -10), Vector3.Zero, () => arrivals++);
        game.Run.Run(1);
        Assert.Equal(-5, hero.Transform.Position.Z, 0.2f);
        Assert.Equal("Run", StateOf(hero));

        game.Run.Run(1.1f);
        Assert.Equal((Vector3.Zero, 1), (hero.Transform.Position, arrivals));
        game.Run.Run(0.3f);
        Assert.Equal("Special", StateOf(hero));

        // Start and goal are the same, yet the arrival must still be reported, by the next frame.
        hero.Run(Vector3.One, Vector3.One, () => arrivals++);
        game.Run.Step();
        Assert.Equal((Vector3.One, 2), (hero.Transform.Position, arrivals));
    }

    [Fact]
    public void Only_the_last_of_two_changes_reports_its_end()
    {
        using var game = new TestGame();
        var hero = Show(game, EHeroId.Witch);
        var ends = "";

        hero.Dissolve(() => ends += "gone ");
        game.Run.Run(0.1f);
        // Starts while the figure is still dissolving, which takes the place of the first change
        // together with its callback.
        hero.Undissolve(() => ends += "back ");
        game.Run.Run(1);
        hero.Dissolve(() => ends += "gone again ");
        // Going back to the pool ends a running change silently and gives up the model.
        hero.ReturnToPool();
        game.Run.Run(1);

        Assert.Equal("back ", ends);
        Assert.Null(hero.Model);
    }

    private static string StateOf(CMenuAgent hero)
    {
        var state = hero.Model!.Animator!.State().NameHash;
        // The animator tells only a hash, so the known names are hashed and compared. Single
        // throws if the state is none of the four.
        return new[] { "Idle", "Run", "Special", "LevelUp" }.Single(name => Animator.Hash(name) == state);
    }

    private static CMenuAgent Show(TestGame game, EHeroId id)
    {
        var pools = game.Resolve<CPoolManager>();
        var config = game.Resolve<CHeroConfigManager>().GetConfig(id)!;
        // The hero joins the menu pool before the agent is set up with its model.
        pools.AddHeroToMenuPool(config);
        var hero = pools.Get<CMenuAgent>((int)EAgentId.MenuAgent)!;
        hero.Setup(config.ModelConfig, game.Resolve<CMenuAnimatorController>());
        return hero;
    }
}
