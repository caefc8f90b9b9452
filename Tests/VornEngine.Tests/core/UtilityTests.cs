/*
 * Checks static helpers and extension methods for scene trees, ray hits, ground geometry, time,
 * lists, rectangles, components, meshes and text. The tests do not build on each other: each makes
 * a small input, calls the helper and compares the result with values worked out by hand, mostly
 * at an edge where a slightly different rule would give another answer. A headless game is started
 * for each test and ended by Dispose, so scene objects and components live in a running engine.
 * Figure and Rectangle at the end build the skinned meshes and rectangles.
 */
using System.Numerics;
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class UtilityTests : IDisposable
{
    private readonly GameRun game = Headless.Start();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Children_are_searched_from_the_last_one()
    {
        var top = new SceneObject("top");
        var early = new SceneObject("X", new SceneObject("first", top.Transform).Transform);
        var late = new SceneObject("X", new SceneObject("second", top.Transform).Transform);

        // Both branches hold an X. A bare name finds the one under the last child, while a path
        // with a slash picks its branch. The starting transform itself is not a match, so "top"
        // gives null.
        Assert.Same(late, CUtils.FindChild(top.Transform, "X"));
        Assert.Same(early, CUtils.FindChild(top.Transform, "first/X"));
        Assert.Null(CUtils.FindChild(top.Transform, "top"));
        Assert.Equal("top/second/X", CUtils.GetSceneObjectPath(late.Transform));
        Assert.Equal("/top/second/X", CVornEngine.GetFullPath(late.Transform));
    }

    [Fact]
    public void Hits_come_from_the_nearest_to_the_farthest()
    {
        var hits = new CUtils.CSortedHitsEnmuerator();
        // Distances are 3, 1, 2 and 0, and the count of 3 leaves out the 0. Point and distance
        // agree, so the order is the same whichever of them is compared.
        var array = new[] { 3, 1, 2, 0 }.Select(x => new RayHit(null!, new Vector3(x, 0, 0), x)).ToArray();
        hits.Init(array, 3, Vector3.Zero);              // the last one does not take part

        var distances = new List<float>();
        while (hits.MoveNext())
            distances.Add(hits.Current.Distance);

        Assert.Equal([1, 2, 3], distances);
        // Past the end Current falls back to the default hit, and further calls of MoveNext keep
        // returning false.
        Assert.Equal(default, hits.Current);
        Assert.False(hits.MoveNext());
    }

    [Fact]
    public void Places_on_the_ground()
    {
        // Height is ignored: the sides 3 and 4 give 5, whatever the y values are.
        Assert.Equal(5, CUtils.HorizontalDistance(new Vector3(0, 5, 0), new Vector3(3, -7, 4)));
        // An offset of 0.000005 is too short to give a direction, so the result is zero rather
        // than a unit vector. Straight up has no horizontal part either, and its angle is 0.
        Assert.Equal(Vector3.Zero, CUtils.HorizontalDir(Vector3.Zero, new Vector3(0.000005f, 3, 0)));
        Assert.Equal(0, CUtils.HorizontalAngle(Vector3.UnitY, Vector3.UnitX));
        // The result is a cell number, not a place: 2.5 / 2 = 1.25 becomes 1, and -0.5 / 2 = -0.25
        // becomes 0, so negative values are not rounded down to -1. The height passes through
        // unchanged.
        Assert.Equal(new Vector3(1, 7, 0), new Vector3(2.5f, 7, -0.5f).ToGridPositionXZ(2));

        var root = new SceneObject("root").Transform;
        // 90 is the whole opening, 45 degrees to each side of +Z, so a point is inside while x
        // stays below z. The height of 9 makes no difference.
        Assert.True(CVornEngine.IsInForwardCone(root, new Vector3(1, 9, 1.01f), 90));
        Assert.False(CVornEngine.IsInForwardCone(root, new Vector3(1.01f, 0, 1), 90));
    }

    [Fact]
    public void Unix_times_survive_the_way_through_local_time()
    {
        // The two times lie half a year apart, so a local zone with daylight saving is tested with
        // both of its offsets. The .5 checks that fractions of a second survive.
        foreach (var summerAndWinter in (double[])[1_720_000_000.5, 1_704_100_000])
            Assert.Equal(summerAndWinter, CUtils.GetUnixTimeTotalSecs(CUtils.GetUnixDateTime(summerAndWinter)), 0.001);

        // One second before midnight UTC and midnight itself must give neighbouring day numbers.
        UtcClock.Use(() => new DateTime(2024, 1, 1, 23, 59, 59, DateTimeKind.Utc));
        var day = CVornEngine.UnixDaysNow;
        UtcClock.Use(() => new DateTime(2024, 1, 2, 0, 0, 0, DateTimeKind.Utc));
        Assert.Equal(day + 1, CVornEngine.UnixDaysNow);
    }

    [Fact]
    public void Lists_and_ranges_at_their_edges()
    {
        var list = new List<int>();
        // Setting index 2 of an empty list fills the places before it with the default value.
        // Reading past the end gives the default too, without an exception.
        list.SafeSet(2, 9);
        Assert.Equal([0, 0, 9], list);
        Assert.Equal(0, list.SafeGet(3));
        // The 4 acts as the last index, not as the count: three elements become five, and the two
        // new ones get the value 1.
        list.Resize(4, 1);
        Assert.Equal([0, 0, 9, 1, 1], list);

        Assert.False(1f.IsWithinRange(1, 2, lowerBoundExcluded: true));
        Assert.True(2f.IsWithinRange(1, 2, lowerBoundExcluded: true));
    }

    [Fact]
    public void A_rectangle_contains_another_up_to_a_hundredth()
    {
        var outer = Rectangle(10);
        Assert.True(outer.RectContainsAnother(outer));
        // 10.004 still counts as 10 and 10.006 does not. A plain slack of 0.01 would let both
        // pass, so the limit lies between the two, as when rounding to hundredths.
        Assert.True(outer.RectContainsAnother(Rectangle(10.004f)));
        Assert.False(outer.RectContainsAnother(Rectangle(10.006f)));
    }

    [Fact]
    public void A_copied_component_has_the_same_public_values()
    {
        var source = new SceneObject("source").Add<CanvasGroup>();
        source.Alpha = 0.25f;
        var destination = new SceneObject("destination");

        var copy = CUtils.CopyComponent(source, destination);

        Assert.Same(destination, copy.Object);
        // Alpha is copied, but Name is that of the object the copy sits on.
        Assert.Equal((0.25f, "destination"), (copy.Alpha, copy.Name));
        source.Alpha = 1;
        // A second copy reuses the component already on the destination and overwrites its values,
        // so no duplicate is added.
        Assert.Same(copy, CUtils.CopyComponent(source, destination));
        Assert.Equal(1, copy.Alpha);
    }

    [Fact]
    public void Armour_becomes_a_part_of_the_figure_that_wears_it()
    {
        var figure = Figure(4);
        var armour = Figure(0);
        var body = figure.Get<SkinnedRenderer>()!;

        CUtils.GetCombinedMesh(figure.Transform, body, [armour.Get<SkinnedRenderer>()!]);

        // 3 + 3 vertices are joined in the body's mesh. The armour's indices 0 to 2 move up by 3,
        // and its bone 0 becomes bone 1. That bone is then bound to the figure's own spine, so the
        // same transform stands twice in Bones and the armour follows the wearer.
        Assert.Equal(6, body.Mesh!.VertexCount);
        Assert.Equal([0, 1, 2, 3, 4, 5], body.Mesh.GetIndices().ToArray());
        Assert.Equal([0, 0, 0, 1, 1, 1], body.Mesh.GetBoneWeights().ToArray().Select(weight => (int)weight.Bone0));
        Assert.Equal([figure.Transform.Child(0), figure.Transform.Child(0)], body.Bones);
    }

    [Theory]
    [InlineData("Yeti", "Yeti")]
    [InlineData("Mersheron, the ruler of the undead", "Mershe...")]
    public void Long_names_are_cut_to_their_room(string name, string shown)
    {
        var text = new SceneObject("text").Add<PlainText>();
        text.Size = 20;
        // The room is the width of "Mershero" less half a unit, measured with the same font and
        // size. The short name fits whole; the long one loses letters until the three dots fit as
        // well.
        var room = CUtils.CalculateLengthOfMessage(text.Font, 20, "Mershero");
        ((RectTransform)text.Transform).SizeDelta = new Vector2(room - 0.5f, 30);

        Assert.Equal(shown, CUtils.CutTextToWidth(text, name));
    }

    [Fact]
    public void Addresses_that_are_not_set_open_nothing()
    {
        // Must simply return when no address has been set up. An ordinary web address comes back
        // unchanged from the last call.
        CVornEngine.OpenSocialPage("page", 1);
        Assert.Equal("", CVornEngine.GetStoreURL());
        Assert.Equal("https://example.org", CUtils.GetCompatibleUrlForAllDevices("https://example.org"));
    }

    private static SceneObject Figure(float x)
    {
        var figure = new SceneObject("figure");
        var mesh = new Mesh();
        mesh.SetVertices([new Vector3(x, 0, 0), new Vector3(x, 1, 0), new Vector3(x, 0, 1)]);
        mesh.SetIndices([0, 1, 2]);
        // Each of the three vertices hangs with full weight on bone 0, the single spine below.
        mesh.SetBoneWeights([.. Enumerable.Repeat(new BoneWeight(0, 0, 0, 0, 1, 0, 0, 0), 3)]);
        mesh.SetBindPoses([Matrix4x4.Identity]);
        var renderer = figure.Add<SkinnedRenderer>();
        renderer.Mesh = mesh;
        renderer.Bones = [new SceneObject("spine", figure.Transform).Transform];
        return figure;
    }

    private static RectTransform Rectangle(float width)
    {
        var rectangle = new SceneObject("rectangle").Add<RectTransform>();
        // With the pivot in the corner the rectangle grows to one side, so the whole difference in
        // width sticks out there instead of being halved.
        rectangle.Pivot = Vector2.Zero;
        rectangle.SizeDelta = new Vector2(width, 10);
        return rectangle;
    }
}
