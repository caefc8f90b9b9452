/*
 * Tests the pooled scroll list with a column and a row of entries 100 units long in a view of 300.
 * Show builds a small scene from text, the test calls Init and then SetContentItems, and Shown
 * tells which data the entries in use carry. Positions and sizes are checked as well, since they
 * follow from the index of an entry and not from how many objects exist.
 */
using System.Numerics;
using Client;
using Engine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class ListTests
{
    [Fact]
    public void A_long_list_has_only_the_entries_that_can_be_seen()
    {
        using var game = Show("horizontal='false'", "TestColumn", "anchor='wide top' size='0 0'");
        var list = game.Find<TestColumn>();
        list.Init();
        list.SetContentItems([.. Enumerable.Range(0, 1000)]);
        // The fourth one begins right at the lower edge.
        Assert.Equal([0, 1, 2, 3], list.Shown());
        // 1000 entries of 100 units each. The first is centred half an entry below the top, hence
        // -50 on the next line.
        Assert.Equal(100_000, list.ScrollRectContent.Rect.Height);
        Assert.Equal(-50, list.GetPoolableItemByActualIndex(0)!.Transform.LocalPosition.Y);

        // The view now covers 250 to 550: entry 2 spans 200 to 300 and entry 5 spans 500 to 600,
        // so both are partly visible.
        ScrollTo(list, 250);
        Assert.Equal([2, 3, 4, 5], list.Shown());
        // The last 300 units hold 997 to 999; entry 996 ends exactly at the upper edge and does
        // not count.
        ScrollTo(list, 99_700);
        Assert.Equal([997, 998, 999], list.Shown());
        // Still the four objects of the first screen: scrolling reuses them and makes no new ones.
        Assert.Equal(4, list.PoolableItemsPool.Count);

        list.SetContentItems([]);
        Assert.Empty(list.Shown());

        void ScrollTo(TestColumn list, float distance)
        {
            list.ScrollRectContent.AnchoredPosition = new Vector2(0, distance);
            // The list takes up the new position during a step, not at the assignment.
            game.Step();
        }
    }

    [Fact]
    public void Entries_that_stay_in_view_keep_what_they_show_until_they_are_returned()
    {
        using var game = Show("vertical='false'", "TestRow", "anchor='tall left' size='0 0'");
        var list = game.Find<TestRow>();
        list.Init();
        list.SetContentItems([1, 2]);
        // Entries 0 and 1 are already in view, so they are not set up again and keep 1 and 2. Only
        // after ReturnAllOwned does the same call show 7 and 8.
        list.SetContentItems([7, 8]);
        Assert.Equal(1, list.GetPoolableItemByActualIndex(0)!.Data);
        list.ReturnAllOwned();
        list.SetContentItems([7, 8]);
        Assert.Equal(7, list.GetPoolableItemByActualIndex(0)!.Data);
        Assert.False(list.TryGetPoolableItemByActualIndex(2, out _));
        Assert.Equal(150, list.GetPoolableItemByActualIndex(1)!.Transform.LocalPosition.X);
    }

    /// <summary>
    /// The direction switches off the other axis, and the content starts with no size because the
    /// list stretches it to fit its items.
    /// </summary>
    private static GameRun Show(string direction, string list, string content) => Headless.Start("Screen", content: new TextSource(
        ("Templates/Entry", "<TestEntry cachedRectTransform='@self' cachedCanvasGroup='@self' size='100'><with.CanvasGroup/></TestEntry>"),
        ("Scenes/Screen", $"""
            <scene>
              <SceneContext/>
              <RectTransform><with.Canvas/>
                <{list} scrollRect="@view" scrollRectTransform="@view" poolableItemPrefab="Entry">
                  <ScrollView name="view" content="@content" {direction} size="300"><RectTransform name="content" {content}/></ScrollView>
                </{list}>
              </RectTransform>
            </scene>
            """)));

    private abstract class TestList : CPoolableScrollRect<TestEntry, int>
    {
        /// <summary>
        /// Objects waiting in the pool still carry old data, so they are left out. Sorting is
        /// needed because reuse mixes up the order of the pool.
        /// </summary>
        public IEnumerable<int> Shown() => PoolableItemsPool.Where(item => !item.IsPooled).Select(item => item.Data).Order();
    }

    private sealed class TestColumn : TestList
    {
        public override CScrollRectStrategy ScrollRectStrategy { get; } = new CVerticalTopToDownScrollRectStrategy();
    }

    private sealed class TestRow : TestList
    {
        public override CScrollRectStrategy ScrollRectStrategy { get; } = new CHorizontalLeftToRightScrollRectStrategy();
    }

    private sealed class TestEntry : CPoolableItem<int>
    {
        public int Data { get; private set; }
        /// <summary>
        /// Must agree with size='100' in the Entry template; the expected positions, such as -50
        /// and 150, rest on it.
        /// </summary>
        public override float Size => 100;

        public override void SetupData(int data) => Data = data;
    }
}
