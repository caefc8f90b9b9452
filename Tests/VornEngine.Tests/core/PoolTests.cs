/*
 * Checks the pools that lend out copies of template objects, and a smaller pool for plain classes.
 * Init makes a child of the holder for each template, named after its id, and fills it with
 * inactive copies; Get lends the copy that has waited longest and Return takes it back. Copies
 * report to the shared list Heard. Destroyed objects vanish only when the game steps on, so the
 * tests call Step before they look again.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class PoolTests : IDisposable
{
    /// <summary>
    /// Static because the pool makes the copies and no test could hand them a list; the constructor
    /// empties it for each test.
    /// </summary>
    private static readonly List<string> Heard = [];

    private readonly GameRun game = Headless.Start();
    private readonly CPoolControllerBase pools = new();
    private readonly Transform holder = new SceneObject("pools").Transform;

    public PoolTests()
    {
        Heard.Clear();
        pools.SetHolder(holder);
    }

    /// <summary>
    /// Get takes these values as plain ints, so 3 asks for arrows and 4 for sparks.
    /// </summary>
    private enum EThing
    {
        Arrow = 3,
        Spark = 4,
    }

    public void Dispose() => game.Dispose();

    private sealed class ThingPoolId : CPoolIdBase
    {
        [Authored] private EThing id;

        /// <summary>
        /// Set by the tests whose objects return by themselves, since a copy finds its pool through
        /// GetPoolController.
        /// </summary>
        public static CPoolControllerBase? Controller { get; set; }

        public int Size
        {
            set => poolSize = value;
        }

        public ThingPoolId With(EThing id, int size, bool canReinit)
        {
            (this.id, poolSize, this.canReinit) = (id, size, canReinit);
            return this;
        }

        public override int GetId() => (int)id;
        public override CPoolControllerBase? GetPoolController() => Controller;
        public override Type GetEnumType() => typeof(EThing);
    }

    private sealed class Thing : Component, IPoolable
    {
        public void OnPoolInit() => Heard.Add("init");
        public void OnReturnToPool() => Heard.Add("return");
        public void OnGetFromPool() => Heard.Add("get");
    }

    [Fact]
    public void Copies_are_made_in_advance_and_reused_in_the_order_of_their_return()
    {
        pools.Init([Template(EThing.Arrow, size: 2)]);
        var pool = holder.Find("Arrow")!;
        Assert.Equal(2, pool.ChildCount);
        Assert.False(pool.Child(0).Object.ActiveSelf);
        Assert.Equal(["init", "init"], Heard);
        Heard.Clear();

        var a = pools.Get(3)!;
        var b = pools.Get<Thing>(3)!.Object;
        // Both copies are out, so a third is made on the spot: its init comes before its get,
        // which is heard although it stays inactive.
        var c = pools.Get(3, pSetActive: false)!;          // the pool grows
        Assert.True(a.ActiveSelf);
        Assert.False(c.ActiveSelf);
        Assert.Equal(3, new[] { a, b, c }.Distinct().Count());
        Assert.Equal(["get", "get", "init", "get"], Heard);
        Heard.Clear();

        pools.Return(b);
        pools.Return(a);
        // b is already back; a second entry would lend it to two users, so this must do nothing.
        pools.Return(b);
        Assert.Equal(["return", "return"], Heard);
        Assert.False(b.ActiveSelf);
        Assert.Same(b, pools.Get(3));
        Assert.Same(a, pools.Get(3));
    }

    [Fact]
    public void Setting_up_anew_resizes_and_removes_pools()
    {
        var arrow = Template(EThing.Arrow, size: 4, canReinit: true);
        var spark = Template(EThing.Spark, size: 1);
        pools.Init([arrow, spark]);
        var oldest = pools.Get(3)!;
        var spent = pools.Get(4)!;
        var gone = pools.Get(3)!;
        Objects.Destroy(gone);              // dies outside the pool and must not be counted
        game.Step();

        arrow.Size = 2;
        // Four arrows less the destroyed one leave three, so one must go, and it is the one taken
        // first. Counting the dead one would remove two.
        pools.Init([arrow, spark]);
        game.Step();
        Assert.False(oldest.Exists());
        Assert.True(spent.ActiveSelf);      // its template forbids it
        Assert.Equal(2, holder.Find("Arrow")!.ChildCount);

        arrow.Size = 5;
        // Makes three more arrows at once; the spark pool, missing from the list, stays because
        // removal is off.
        pools.Init([arrow], pRemoveExcess: false);
        Assert.Equal(5, holder.Find("Arrow")!.ChildCount);
        Assert.True(pools.IsInPool(4));

        // Removal is on by default, so the spark pool goes together with the object still taken
        // from it.
        pools.Init([arrow]);
        game.Step();
        Assert.Equal([3], pools.GetPoolIds());
        Assert.False(spent.Exists());
        Assert.Null(holder.Find("Spark"));

        pools.Cleanup();
        game.Step();
        Assert.Equal(0, holder.ChildCount);
    }

    [Fact]
    public void Copies_that_were_destroyed_in_the_pool_are_passed_over()
    {
        game.Expect("V poolu je null hodnota pro objekt Arrow");
        pools.Init([Template(EThing.Arrow, size: 3)]);
        var pool = holder.Find("Arrow")!;
        var last = pool.Child(2).Object;
        Objects.Destroy(pool.Child(0).Object);
        Objects.Destroy(pool.Child(1).Object);
        game.Step();

        Assert.Same(last, pools.Get(3));
    }

    [Fact]
    public void A_wrong_id_or_component_is_an_error_in_the_log()
    {
        game.Expect("Identifikátor '7' ve seznamu poolů neexisuje, nebo je ve prázdný!");
        game.Expect("Identifikátor '8' ve seznamu poolů pro pools neexisuje, nebo je ve prázdný!");
        game.Expect("nemá komponentu CTimer");
        pools.Init([Template(EThing.Arrow, size: 1)]);

        Assert.Null(pools.Get(7));
        Assert.Null(pools.Get<Thing>(8));
        // The pool exists, but its copies lack the component; this too must give null.
        Assert.Null(pools.Get<CTimer>(3));
        pools.Return(new SceneObject("stranger"));
    }

    [Fact]
    public void Objects_return_by_themselves_after_their_time()
    {
        var template = Template(EThing.Spark, size: 1);
        template.Object.Add<CReturnToPoolAfterTime>().SetDeatroyDelay(0.5f);
        ThingPoolId.Controller = pools.Init([template]);

        // The second round gets the same single copy, so its delay must start anew.
        for (var round = 0; round < 2; round++)
        {
            var spark = pools.Get(4)!;
            game.Run(0.4f);
            Assert.True(spark.ActiveSelf);
            game.Run(0.2f);
            Assert.False(spark.ActiveSelf);
        }
    }

    [Fact]
    public void Hundreds_of_objects_come_and_go_through_slow_motion_and_pause()
    {
        var template = Template(EThing.Spark, size: 300);
        template.Object.Add<CReturnToPoolAfterTime>().SetDeatroyDelay(1);
        ThingPoolId.Controller = pools.Init([template]);
        var pool = holder.Find("Spark")!;
        var timer = new SceneObject("timer").Add<CTimer>();
        for (var i = 0; i < 300; i++)
            timer.AddTimer(() => pools.Get(4), i / 100f);       // one each hundredth of a second

        // About 200 sparks have been taken by now and each lives one second, so about 100 are out.
        game.Run(2);
        Assert.InRange(Living(), 95, 105);

        Time.Scale = 0;
        game.Run(5);
        Assert.InRange(Living(), 95, 105);

        Time.Scale = 0.5f;
        // Half a second of game time, 2.5 in all, with sparks still coming.
        game.Run(1);
        Assert.InRange(Living(), 95, 105);
        // Brings game time to 4.5; the last spark came at 2.99 and went at 3.99.
        game.Run(4);
        Assert.Equal(0, Living());
        Assert.Equal(300, pool.ChildCount);

        // All 300 copies stay children of the pool, so the count relies on passing over inactive
        // ones.
        int Living() => pool.Object.GetAllInChildren<ThingPoolId>().Length;
    }

    [Fact]
    public void Taking_and_returning_allocates_nothing()
    {
        pools.Init([Template(EThing.Arrow, size: 20)]);
        // Room for the 20 inits and 51 rounds of 40 calls, 2060 entries, so the list does not grow
        // while measured.
        Heard.Capacity = 10_000;
        var taken = new SceneObject?[20];
        // A first round lets whatever is set up only once allocate before the measuring.
        UseAll();

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var round = 0; round < 50; round++)
            UseAll();

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void UseAll()
        {
            for (var i = 0; i < taken.Length; i++)
                taken[i] = pools.Get(3);
            game.Step();
            foreach (var arrow in taken)
                pools.Return(arrow);
        }
    }

    [Fact]
    public void Plain_objects_are_reused_by_their_class()
    {
        var generics = new CGenericsPool();
        var (x, y) = (generics.Get<Plain>(), generics.Get<Plain>());
        generics.Return(x);
        generics.Return(y);

        Assert.Same(x, generics.Get<Plain>());
        Assert.Same(y, generics.Get<Plain>());
        // Both returned objects are out again, so the pool has to make a new one.
        Assert.NotSame(x, generics.Get<Plain>());
    }

    private static ThingPoolId Template(EThing id, int size, bool canReinit = false)
    {
        var o = new SceneObject(id.ToString());
        o.Add<Thing>();
        return o.Add<ThingPoolId>().With(id, size, canReinit);
    }

    private sealed class Plain : IGenericPoolElement
    {
        public void OnReturnToPool()
        {
        }
    }
}
