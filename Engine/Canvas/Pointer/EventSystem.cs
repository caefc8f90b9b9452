using System.Numerics;
using System.Runtime.InteropServices;
using VornEngine;

namespace Engine;

/// <summary>Leads pointers to the objects of the canvases.</summary>
public sealed class EventSystem
{
    private const int Fingers = 10;

    private static readonly (string Press, string Position)[] FingerControls = [.. Enumerable.Range(0, Fingers).Select(i => ($"touch{i}/press", $"touch{i}/position"))];

    private readonly Pointer mouse = new(0);
    private readonly Pointer[] fingers = [.. Enumerable.Range(1, Fingers).Select(id => new Pointer(id))];
    private readonly List<UiHit> hits = [];
    private readonly List<CanvasLayer> layers = [];
    private readonly PointerEvent wheel = new();
    private SceneObject? selected;
    private Vector2 mouseAt;

    static EventSystem() => StaticState.OnRestart(() => Current = new EventSystem());

    private EventSystem()
    {
    }

    public static EventSystem Current { get; private set; } = new();

    /// <summary>What was clicked last and takes the keyboard.</summary>
    public SceneObject? Selected
    {
        get => selected.Exists() ? selected : null;
        set => selected = value;
    }

    /// <summary>Clears the list and fills it with everything at the event's position, the topmost first.</summary>
    public void RaycastAll(PointerEvent e, List<UiHit> into)
    {
        into.Clear();
        Canvases.GetLayers(layers);
        CanvasTree? evaluated = null;
        for (var i = layers.Count - 1; i >= 0; i--)
        {
            var layer = layers[i];
            if (evaluated != layer.Tree)
                (evaluated = layer.Tree).Evaluate();

            var items = CollectionsMarshal.AsSpan(layer.Items);
            for (var j = items.Length - 1; j >= 0; j--)
                if (IsHit(layer.Tree, items[j], e.Position))
                    into.Add(new UiHit(items[j].Graphic.Object, items[j].Graphic));
        }
    }

    /// <summary>In <see cref="Phase.Input"/>, after the input actions that the change concerns. A press happens where the pointer was then.</summary>
    internal void Step(InputControl control, Vector2 value)
    {
        if (control.Device == InputDevices.Mouse)
            StepMouse(control, value);
        else if (control.Device == InputDevices.Touchscreen)
            StepFinger(control, value);
    }

    /// <summary>After all changes of a frame: one step for all movements since the last press. Something may also have moved below a resting pointer.</summary>
    internal void Rest() => mouse.Move(this, mouseAt);

    /// <summary>Where a pixel lies on the plane of a rectangle, in that rectangle's own space.</summary>
    internal static Vector2 PointOn(RectTransform rectangle, Vector2 pixel) =>
        rectangle.Object.GetInParents<Canvas>() is { } canvas ? LocalPoint(canvas.Root, rectangle, pixel) ?? default : default;

    /// <summary>Whether a pointer has entered this object and not left it.</summary>
    internal bool IsOver(SceneObject o) => mouse.Entered == o || Array.Exists(fingers, finger => finger.Entered == o);

    /// <summary>A component is being switched off.</summary>
    internal void Leave(Component component)
    {
        mouse.Leave(component);
        foreach (var finger in fingers)
            finger.Leave(component);
    }

    /// <summary>The window has lost the focus: whoever leaves with a button held does not mean to click.</summary>
    internal void Cancel()
    {
        mouse.Cancel();
        foreach (var finger in fingers)
            finger.Cancel();
    }

    internal SceneObject? Topmost(PointerEvent e)
    {
        RaycastAll(e, hits);
        return hits.Count > 0 ? hits[0].Object : null;
    }

    private void StepMouse(InputControl control, Vector2 value)
    {
        switch (control.Path)
        {
            case "position":
                mouseAt = value;
                break;
            case "scroll" when value != Vector2.Zero:
                (wheel.Position, wheel.Scroll) = (mouseAt, value);
                wheel.Hit = Topmost(wheel);
                Handlers.CallNearest<IScroll>(wheel.Hit, wheel, static (handler, e) => handler.OnScroll(e));
                break;
            case "leftButton":
                mouse.Press(this, PointerButton.Left, mouseAt, value.X > 0);
                break;
            case "rightButton":
                mouse.Press(this, PointerButton.Right, mouseAt, value.X > 0);
                break;
            case "middleButton":
                mouse.Press(this, PointerButton.Middle, mouseAt, value.X > 0);
                break;
        }
    }

    private void StepFinger(InputControl control, Vector2 value)
    {
        for (var i = 0; i < Fingers; i++)
        {
            var finger = fingers[i];
            if (control.Path == FingerControls[i].Position)
            {
                finger.At = value;
                if (finger.IsDown)
                    finger.Move(this, value);
            }
            else if (control.Path == FingerControls[i].Press)
            {
                finger.Press(this, PointerButton.Left, finger.At, value.X > 0);
                if (!finger.IsDown)
                    finger.Leave();
            }
        }
    }

    private static bool IsHit(CanvasTree tree, in DrawItem item, Vector2 pixel)
    {
        var graphic = item.Graphic;
        if (!item.TakesPointer || !graphic.RaycastTarget || !tree.StateOf(item).BlocksRaycasts || (!tree.Root.InWorld && !tree.ClipOf(item).Area.Contains(pixel)))
            return false;

        return LocalPoint(tree.Root, graphic.Transform, pixel) is { } local && graphic.Rectangle.Rect.Contains(local);
    }

    /// <summary>Null when the plane lies behind the camera there.</summary>
    private static Vector2? LocalPoint(Canvas root, Transform plane, Vector2 pixel)
    {
        var matrix = plane.LocalToWorld;
        if (!root.InWorld)
        {
            // Many graphics are asked each frame, and in the plane this is all that an inverse matrix does.
            var size = matrix.M11 * matrix.M22 - matrix.M12 * matrix.M21;
            var way = pixel - new Vector2(matrix.M41, matrix.M42);
            return size == 0 ? null : new Vector2(way.X * matrix.M22 - way.Y * matrix.M21, way.Y * matrix.M11 - way.X * matrix.M12) / size;
        }
        if ((root.Camera ?? Camera.Main) is not { } camera || !Matrix4x4.Invert(matrix, out var toLocal))
            return null;

        var ray = camera.ScreenRay(pixel);
        Vector3 from = Vector3.Transform(ray.Origin, toLocal), along = Vector3.TransformNormal(ray.Direction, toLocal);
        var distance = -from.Z / along.Z;
        return distance >= 0 ? new Vector2(from.X, from.Y) + new Vector2(along.X, along.Y) * distance : null;
    }
}
