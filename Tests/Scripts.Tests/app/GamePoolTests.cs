/*
 * Runs a small scene against the object pools: a template and a scene held as text are loaded
 * headless, the pools are filled from the template, and an object is taken out and sent back.
 * RangeInstaller gives the scene's context its bindings, and ArrowPoolId ties the template to the
 * id 5.
 */
using Client;
using Engine;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class GamePoolTests
{
    private static readonly TextSource Files = new(
        ("Templates/WoodenArrow", """<Arrow><with.ArrowPoolId toBePooled="@self" canReinit="true"/></Arrow>"""),
        ("Scenes/Range", """
            <scene>
              <SceneContext><with.RangeInstaller poolManager="@pools"/></SceneContext>
              <CPoolManager name="pools"/>
            </scene>
            """));

    private enum EArrow
    {
        /// <summary>
        /// The number is the id that manager.Get asks for, and the name is the last part of the
        /// pool's path, Arrow/Wooden.
        /// </summary>
        Wooden = 5,
    }

    [Fact]
    public void Objects_find_the_way_back_to_their_pool()
    {
        using var game = Headless.Start("Range", content: Files);
        var manager = game.Find<CPoolManager>();
        var template = Content.Find<ArrowPoolId>("WoodenArrow")!;
        var pools = manager.GetOrCreatePoolController(typeof(Arrow));
        pools.Init([template.SetPoolSize(2)]);
        var pool = manager.Transform.Find("Arrow/Wooden")!;
        Assert.Equal(2, pool.ChildCount);

        var arrow = manager.Get<Arrow>(5)!;
        Assert.True(arrow.Object.ActiveSelf);
        arrow.Object.Get<CPoolIdBase>()!.ReturnToPool();
        Assert.False(arrow.Object.ActiveSelf);

        // A second Init with a larger size fills the pool up to that size: 4 objects in the end,
        // not 2 + 4.
        pools.Init([template.SetPoolSize(4)]);
        Assert.Equal(4, pool.ChildCount);
        pools.AddPrefab(template);
        Assert.Equal(4, pool.ChildCount);

        // No pool was set up for CTimer, so Get reports that and returns null instead of throwing.
        game.Expect("neexistuje pool!");
        Assert.Null(manager.Get<CTimer>(5));
    }

    private sealed class Arrow : Component;

    private sealed class ArrowPoolId : CQrPoolIdBase<EArrow>
    {
        public override int GetId() => (int)EArrow.Wooden;
    }

    private sealed class RangeInstaller : Installer
    {
        [Authored] private CPoolManager poolManager = null!;

        public override void InstallBindings()
        {
            Container.Bind<CPoolManager>().Given(poolManager);
            Container.Bind<CPoolController.Factory>().New<CPoolController.Factory>();
            Container.Bind<IObjectInstatiator>().New<CQrObjectInstatiator>();
        }
    }
}
