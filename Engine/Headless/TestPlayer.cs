/*
 * Turns what a test asks for into input reports and calls step after each one, so that press, move
 * and release arrive one after the other. Objects given by name go through Reach, which looks for
 * one whose middle the pointer can hit and otherwise passes the reason to fail.
 */
using System.Numerics;

namespace Engine;

/// <summary>Does with mouse and keyboard what a test says, and tells why a real player could not.</summary>
internal sealed class TestPlayer(Action<string> fail, Action step)
{
    private const int DragSteps = 8;

    private readonly List<UiHit> hits = [];

    public void Press(Key key)
    {
        InputDevices.Report(key, isDown: true);
        step();
        InputDevices.Report(key, isDown: false);
        step();
    }

    public void Click(string nameOrPath) => Click(Reach(nameOrPath));

    public void Click(Vector3 worldPoint)
    {
        if (Camera.Main is not { } camera)
        {
            fail("There is no camera to see the point");
            return;
        }
        var pixel = camera.WorldToScreen(worldPoint);
        Click(new Vector2(pixel.X, pixel.Y));
    }

    public void Click(Vector2 pixel)
    {
        MoveTo(pixel);
        SetButton(true);
        SetButton(false);
    }

    public void Drag(string from, Vector2 by)
    {
        // Only the start has to be reachable; the end may lie over anything.
        var start = Reach(from);
        MoveTo(start);
        SetButton(true);
        // Counting from 1 makes the first move leave the start and the last one land on start +
        // by: a drag by 80 goes 10, 20 and so on up to 80.
        for (var i = 1; i <= DragSteps; i++)
            MoveTo(start + by * i / DragSteps);
        SetButton(false);
    }

    private void MoveTo(Vector2 pixel)
    {
        InputDevices.Report(InputDevices.Mouse["position"], pixel);
        step();
    }

    private void SetButton(bool isDown)
    {
        InputDevices.Report(InputDevices.Mouse["leftButton"], isDown);
        step();
    }

    /// <summary>The middle of the first object of this name that the pointer can reach. Closed menus have objects too, but nobody sees them.</summary>
    private Vector2 Reach(string nameOrPath)
    {
        var reason = "";
        foreach (var transform in Objects.FindAll<RectTransform>())
        {
            if (!GameRun.HasPath(transform, nameOrPath))
                continue;

            var pixel = transform.WorldArea.Center;
            if (WhyNot(transform, pixel) is not { } obstacle)
                return pixel;
            // The first obstacle is kept for the message, while later objects of the same name may
            // still be reachable.
            if (reason.Length == 0)
                reason = obstacle;
        }
        fail(reason.Length > 0 ? reason : $"Nothing active on a canvas is named '{nameOrPath}'");
        return default;
    }

    private string? WhyNot(RectTransform target, Vector2 pixel)
    {
        // Asked before the raycast, so a disabled control is reported as such even when something
        // covers it.
        if (target.Object.GetInParents<Selectable>() is { IsInteractable: false } control)
            return $"'{control.Name}' is disabled";

        EventSystem.Current.RaycastAll(new PointerEvent { Position = pixel }, hits);
        if (hits.Count == 0)
            return $"'{target.Name}' takes no pointer at {pixel.X:0}, {pixel.Y:0}";

        // Goes up from the foremost hit, so a label inside a button counts as reaching the button.
        // A hit on the target's parent does not count.
        for (var at = hits[0].Object.Transform; at != null; at = at.Parent)
            if (at == target)
                return null;
        return $"'{hits[0].Object.Name}' lies in front of '{target.Name}'";
    }
}
