/*
 * Checks positions, turns, sizes and order in the tree of transforms, for plain ones and for
 * rectangles. The tests set values on one side, such as a parent or world coordinates, and read
 * the derived ones on the other. Results of float arithmetic go through Near, which allows a small
 * distance. A running game is needed for the objects, so it is started before and disposed after
 * each test.
 */
using System.Numerics;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class TransformTests : IDisposable
{
    private readonly GameRun game = Headless.Start();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Compares by the length of the difference, so the tolerance covers the three axes together. A
    /// result with NaN fails, because the comparison is then false.
    /// </summary>
    private static void Near(Vector3 expected, Vector3 actual, float tolerance = 0.001f) =>
        Assert.True((expected - actual).Length() < tolerance, $"expected {expected}, found {actual}");

    [Fact]
    public void An_object_keeps_its_place_in_the_world_when_it_changes_its_parent()
    {
        // The parent is scaled evenly on purpose. Under a turned parent with uneven scale the
        // child would be sheared, and no local scale could give it back its old size.
        var parent = new SceneObject("p").Transform;
        (parent.Position, parent.Euler, parent.LocalScale) = (new Vector3(3, -1, 2), new Vector3(10, 80, 30), new Vector3(2));
        var child = new SceneObject("c").Transform;
        (child.Position, child.Euler, child.LocalScale) = (new Vector3(1, 2, 3), new Vector3(20, 200, 5), new Vector3(1, 2, 3));

        // To look the same in the world, the child's local scale has to become (0.5, 1, 1.5) under
        // a parent of scale 2.
        child.SetParent(parent);
        Near(new Vector3(1, 2, 3), child.Position);
        Near(new Vector3(20, 200, 5), child.Euler, 0.01f);
        Near(new Vector3(1, 2, 3), child.LossyScale);

        parent.Translate(Vector3.UnitZ);        // along its own axis
        // The step is one world unit long: the parent's own scale does not stretch its own
        // movement.
        Near(new Vector3(1, 2, 3) + parent.Forward, child.Position);
        Near(Vector3.Zero, parent.InverseTransformPoint(parent.TransformPoint(Vector3.Zero)));
        Assert.Throws<ArgumentException>(() => parent.SetParent(child));

        // Here the local values stay and the world place changes; without a parent the two are the
        // same.
        child.SetParent(null, keepWorld: false);
        Assert.Equal(child.LocalPosition, child.Position);
    }

    /// <summary>x is right, y up, z forward; a positive turn about y leads from forward to the right.</summary>
    [Fact]
    public void Turns_follow_the_left_hand()
    {
        var t = new SceneObject().Transform;
        t.Euler = new Vector3(0, 90, 0);
        Near(Vector3.UnitX, t.Forward);
        t.Euler = new Vector3(90, 0, 0);
        Near(-Vector3.UnitY, t.Forward);
        t.LookAt(new Vector3(-5, 0, 0));
        Near(-Vector3.UnitX, t.Forward);
        Near(Vector3.UnitY, t.Up);

        var random = new Random(5);
        for (var i = 0; i < 200; i++)
        {
            // Next leaves out its upper bound, so the first angle ends at 89. At 90 the other two
            // turn about the same axis and cannot be told apart. Directions are compared, as
            // different angles can mean one and the same turn.
            t.Euler = new Vector3(random.Next(-89, 90), random.Next(360), random.Next(360));
            var (forward, up) = (t.Forward, t.Up);
            t.Euler = t.Euler;
            Near(forward, t.Forward);
            Near(up, t.Up);
        }
    }

    [Fact]
    public void What_turns_for_an_hour_keeps_its_size()
    {
        var t = new SceneObject().Transform;
        // That makes 216,000 small turns. If their rounding errors added up in the rotation, they
        // would show as a changed scale.
        for (var frames = 0; frames < 60 * 3600; frames++)
            t.Rotate(new Vector3(0, 1.5f, 0.5f));
        Near(Vector3.One, t.LossyScale);
    }

    [Fact]
    public void A_rectangle_hangs_on_its_parent()
    {
        var parent = new SceneObject().Add<RectTransform>();
        parent.SizeDelta = new Vector2(400, 200);
        // An object made below a rectangle gets a RectTransform by itself, so the cast holds.
        var corner = (RectTransform)new SceneObject("corner", parent).Transform;
        (corner.AnchorMin, corner.AnchorMax, corner.Pivot) = (Vector2.One, Vector2.One, Vector2.One);
        (corner.AnchoredPosition, corner.SizeDelta) = (new Vector2(-10, -20), new Vector2(50, 30));
        var filling = (RectTransform)new SceneObject("filling", parent).Transform;
        (filling.AnchorMin, filling.AnchorMax) = (Vector2.Zero, Vector2.One);
        (filling.OffsetMin, filling.OffsetMax) = (new Vector2(10, 20), new Vector2(-30, -40));
        Assert.Equal(new Vector2(360, 140), filling.Rect.Size);
        // The parent's upper right corner is at (200, 100) from its middle, and (-10, -20) leads
        // to (190, 80). The filling keeps its margins: 400 - 10 - 30 = 360 and 200 - 20 - 40 =
        // 140.
        Near(new Vector3(190, 80, 0), corner.Position);

        var before = filling.Version;
        parent.SetSize(Axis.Horizontal, 600);
        // The child itself was not touched, yet its version must change with the parent's size, or
        // whoever relies on the version would keep an outdated rectangle.
        Assert.NotEqual(before, filling.Version);
        Assert.Equal(new Vector2(560, 140), filling.Rect.Size);
        Near(new Vector3(290, 80, 0), corner.Position);

        var corners = new Vector3[4];
        corner.GetWorldCorners(corners);
        // The order is lower left, upper left, upper right, lower right. With the pivot at the
        // upper right, the left edge is 290 - 50 = 240 and the lower one 80 - 30 = 50.
        Assert.Equal([new Vector3(240, 50, 0), new Vector3(240, 80, 0), new Vector3(290, 80, 0), new Vector3(290, 50, 0)], corners);

        corner.Position = Vector3.Zero;
        Near(new Vector3(-300, -100, 0), new Vector3(corner.AnchoredPosition, 0));
    }

    [Fact]
    public void Children_are_found_by_path_and_keep_their_order()
    {
        var root = new SceneObject("root").Transform;
        var (a, b) = (new SceneObject("a", root).Transform, new SceneObject("b", root).Transform);
        var deep = new SceneObject("deep", b).Transform;
        b.SetFirst();
        Assert.Equal((b, a, 1), (root.Child(0), root.Child(1), a.SiblingIndex));
        Assert.Same(deep, root.Find("b/deep"));
        Assert.Null(root.Find("deep"));

        // A plain transform makes way for a rectangle with all that hangs on it.
        b.Object.Add<Canvas>();
        // The variable b still holds the plain transform that was replaced, so from here on the
        // new one is fetched through root. It must have the same place among the children, and
        // deep must point to it.
        Assert.Same(deep, root.Find("b/deep"));
        Assert.IsType<RectTransform>(root.Child(0));
        Assert.Same(root.Child(0), deep.Parent);
    }
}
