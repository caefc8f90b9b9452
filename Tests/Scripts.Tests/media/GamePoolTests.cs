/*
 * Checks how CPoolManager fills its pools, lends objects and takes them back. The first test
 * builds a small pool from a text template and two private classes; the second lets the manager
 * work out the pools for a fight.
 */
using Client;
using Engine;
using VornEngine;
using static ServerData.EHeroId;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class GamePoolTests
{
    private static readonly TextSource Files = new(("Templates/WoodenArrow", """<Arrow><with.ArrowPoolId toBePooled="@self" canReinit="true"/></Arrow>"""));

    private enum EArrow
    {
        /// <summary>
        /// The same 5 is the id by which the test asks the manager for an arrow.
        /// </summary>
        Wooden = 5,
    }

    [Fact]
    public void Objects_find_the_way_back_to_their_pool()
    {
        using var game = BareGame.Start("Camp");
        // Has to come before Content.Find, which looks for the template in it.
        Content.Add(Files);
        var manager = game.Resolve<CPoolManager>();
        var template = Content.Find<ArrowPoolId>("WoodenArrow")!;
        var pools = manager.GetOrCreatePoolController(typeof(Arrow));
        pools.Init([template.SetPoolSize(2)]);
        // The path is made of the pooled type and the name of the enum value.
        var pool = manager.Transform.Find("Arrow/Wooden")!;
        Assert.Equal(2, pool.ChildCount);

        var arrow = manager.Get<Arrow>(5)!;
        Assert.True(arrow.Object.ActiveSelf);
        arrow.Object.Get<CPoolIdBase>()!.ReturnToPool();
        Assert.False(arrow.Object.ActiveSelf);

        pools.Init([template.SetPoolSize(4)]);
        // Four and not six: a second Init fills the pool up to the new size. Adding the known
        // template again adds nothing either.
        Assert.Equal(4, pool.ChildCount);
        pools.AddPrefab(template);
        Assert.Equal(4, pool.ChildCount);

        // Announced before the call that logs it; a type without a pool gives null.
        game.Expect("neexistuje pool!");
        Assert.Null(manager.Get<CTimer>(5));
    }

    [Fact]
    public void A_fight_has_pools_for_its_fullest_round()
    {
        using var game = BareGame.Start("Camp");
        var manager = game.Resolve<CPoolManager>();

        manager.SetupBattlePools([Peasant, Peasant, Witch], [[Peasant, Yeti], [Yeti, Yeti, Yeti, Yeti, Goblin], [Peasant, Peasant]], new CLocationSceneConfig());

        int CountOf(string pool) => manager.Transform.Find(pool)?.ChildCount ?? 0;
        Assert.Equal((8, 5), (CountOf("CGameAgent/GameAgent"), CountOf("CMarkerPoolId/Good")));
        // Own heroes plus the most of that kind in any one round: 2 + 2 peasants, 1 + 0 witches, 0
        // + 4 yetis. The 8 agents are likewise 3 + 5.
        Assert.Equal((4, 1, 4), (CountOf("CCharacterModel/Peasant"), CountOf("CCharacterModel/Witch"), CountOf("CCharacterModel/Yeti")));

        manager.SetupBattlePools([Witch], [[Witch]], new CLocationSceneConfig());
        // The peasants of the last fight are counted only after a step, which lets them go.
        game.Step();
        Assert.Equal((0, 2), (CountOf("CCharacterModel/Peasant"), CountOf("CCharacterModel/Witch")));
    }

    private sealed class Arrow : Component;

    private sealed class ArrowPoolId : CQrPoolIdBase<EArrow>
    {
        public override int GetId() => (int)EArrow.Wooden;
    }
}
