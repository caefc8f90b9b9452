/*
 * Checks a pool of list rows that decide for themselves when they are done. Return calls the row's
 * Disable with a callback, and only that callback makes the row free again. Whether a row calls it
 * at once or leaves it to the test hangs on the static IsSlow, so each test sets it first.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class SimplePoolTests : IDisposable
{
    private readonly GameRun game = Headless.Start();
    private readonly Row template = new SceneObject("row").Add<Row>();

    public void Dispose() => game.Dispose();

    private sealed class Row : Component, ISimplePoolable
    {
        /// <summary>Set while the row takes its time to go.</summary>
        public static bool IsSlow { get; set; }

        public Action? Finish { get; private set; }

        public void Enable() => Object.SetActive(true);

        public void Disable(Action onComplete)
        {
            Object.SetActive(false);
            Finish = onComplete;
            if (!IsSlow)
                onComplete();
        }
    }

    [Fact]
    public void Rows_are_reused_in_turn_and_new_ones_say_so()
    {
        Row.IsSlow = false;
        var list = new SceneObject("list");
        var pool = new CSimplePool<Row>(template, 2, list.Transform);
        Assert.Equal(2, pool.GetAllFree<Row>().Length);
        Assert.False(template.Object.ActiveSelf);

        var (a, b) = (pool.Get(), pool.Get());
        // Rows made in advance still count as new when they are lent for the first time.
        Assert.True(a.isNewItem && b.isNewItem);
        Assert.Same(list.Transform, a.item.Transform.Parent);

        pool.Return(a.item);
        pool.Return(a.item);                // must not be handed out to two users
        pool.Return(b.item);
        Assert.True(pool.AllInstancesInactive());
        // The pattern names the pair, so that both its parts come from one Get.
        Assert.Equal((a.item, false), (pool.Get() is var first ? first.item : null, first.isNewItem));
        Assert.Same(b.item, pool.Get().item);
        var c = pool.Get();
        Assert.True(c.isNewItem);

        pool.ReturnAllRunningInstances();
        // Taken as a, b, c, the rows are returned from the last to the first.
        Assert.Equal([c.item, b.item, a.item], [pool.Get().item, pool.Get().item, pool.Get().item]);
    }

    [Fact]
    public void A_row_that_is_still_going_is_not_reused()
    {
        Row.IsSlow = true;
        var pool = new CSimplePool<Row>(template, 0);
        var going = pool.Get().item;
        pool.Return(going);

        Assert.NotSame(going, pool.Get().item);
        going.Finish!();
        Assert.Same(going, pool.Get().item);
    }
}
