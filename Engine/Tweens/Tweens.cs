using System.Numerics;
using VornEngine;

namespace Engine;

public enum Turn
{
    /// <summary>To a rotation in the world, the shorter way round.</summary>
    Shortest,
    /// <summary>Through all the given degrees, be it several full turns.</summary>
    Beyond360,
    /// <summary>As <see cref="Shortest"/>, relative to the parent.</summary>
    Local,
}

/// <summary>Moves values over time. Where nothing else is said a tween follows the scaled time and slows down towards its end.</summary>
public static class Tweens
{
    private static readonly List<Tween> Running = [];

    static Tweens() => StaticState.OnRestart(Running.Clear);

    public static Tween To(Func<float> get, Action<float> set, float end, float s) => Start<float>(null, get, set, end, s, Between, (a, b) => a + b);

    public static Tween To(Func<int> get, Action<int> set, int end, float s) =>
        Start<int>(null, get, set, end, s, (a, b, t) => (int)Math.Round(a + ((double)b - a) * t), (a, b) => a + b);

    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float s) => ToPlace(null, get, set, end, s);

    public static Tween To(Func<Color> get, Action<Color> set, Color end, float s) => ToColor(null, get, set, end, s);

    public static Tween Move(Transform t, Vector3 end, float s) => ToPlace(t, () => t.Position, at => t.Position = at, end, s);

    public static Tween MoveLocal(Transform t, Vector3 end, float s) => ToPlace(t, () => t.LocalPosition, at => t.LocalPosition = at, end, s);

    public static Tween MoveLocalX(Transform t, float end, float s) => ToNumber(t, () => t.LocalPosition.X, x => t.LocalPosition = t.LocalPosition with { X = x }, end, s);

    public static Tween MoveLocalY(Transform t, float end, float s) => ToNumber(t, () => t.LocalPosition.Y, y => t.LocalPosition = t.LocalPosition with { Y = y }, end, s);

    public static Tween MoveAnchored(RectTransform t, Vector2 end, float s) =>
        Start(t, () => t.AnchoredPosition, at => t.AnchoredPosition = at, end, s, (a, b, way) => a * (1 - way) + b * way, (a, b) => a + b);

    public static Tween MoveAnchoredX(RectTransform t, float end, float s) => ToNumber(t, () => t.AnchoredPosition.X, x => t.AnchoredPosition = t.AnchoredPosition with { X = x }, end, s);

    public static Tween MoveAnchoredY(RectTransform t, float end, float s) => ToNumber(t, () => t.AnchoredPosition.Y, y => t.AnchoredPosition = t.AnchoredPosition with { Y = y }, end, s);

    public static Tween Scale(Transform t, Vector3 end, float s) => ToPlace(t, () => t.LocalScale, scale => t.LocalScale = scale, end, s);

    /// <summary>A relative end is a further turn.</summary>
    public static Tween Rotate(Transform t, Vector3 euler, float s, Turn turn = Turn.Shortest)
    {
        if (turn == Turn.Beyond360)
            return ToPlace(t, () => t.Euler, angles => t.Rotation = Rotations.Euler(angles), euler, s);

        var end = Rotations.Euler(euler);
        return turn == Turn.Local
            ? Start(t, () => t.LocalRotation, rotation => t.LocalRotation = rotation, end, s, Quaternion.Slerp, (a, b) => a * b)
            : Start(t, () => t.Rotation, rotation => t.Rotation = rotation, end, s, Quaternion.Slerp, (a, b) => a * b);
    }

    public static Tween Fade(CanvasGroup g, float alpha, float s) => ToNumber(g, () => g.Alpha, a => g.Alpha = a, alpha, s);

    public static Tween Fade(Graphic g, float alpha, float s) => ToNumber(g, () => g.Color.A, a => g.Color = g.Color.WithAlpha(a), alpha, s);

    public static Tween Tint(Graphic g, Color end, float s) => ToColor(g, () => g.Color, color => g.Color = color, end, s);

    /// <summary>The scale grows by the vector and comes back to where it began.</summary>
    public static Tween Punch(Transform t, Vector3 scale, float s) =>
        Start(t, () => t.LocalScale, value => t.LocalScale = value, scale, s, (start, by, way) => start + by * (4 * way * (1 - way)), (_, by) => by);

    public static Sequence Sequence()
    {
        var sequence = new Sequence();
        Running.Add(sequence);
        return sequence;
    }

    /// <summary>
    /// Ends the tweens of this very object, not those of its components or parts. Those that start in answer to it go on.
    /// </summary>
    public static void KillAll(object target, bool complete = false)
    {
        var count = Running.Count;
        for (var i = 0; i < count; i++)
            if (Running[i].Target == target)
                Running[i].Kill(complete);
    }

    public static void CompleteAll(object target) => KillAll(target, complete: true);

    public static void KillEverything()
    {
        var count = Running.Count;
        for (var i = 0; i < count; i++)
            Running[i].Kill();
    }

    /// <summary>In <see cref="Phase.Tweens"/>. A tween that is made meanwhile begins in the next frame.</summary>
    internal static void StepAll()
    {
        var count = Running.Count;
        // Nobody would see a movement that is over after the frame of a long load.
        var unscaled = Math.Min(Time.UnscaledDelta, Time.LongestStep);
        for (var i = 0; i < count; i++)
            Running[i].Step(Running[i].IsUnscaled ? unscaled : Time.Delta);
        Running.RemoveAll(static tween => !tween.IsActive);
    }

    /// <summary>In <see cref="Phase.Removal"/>.</summary>
    internal static void KillOrphans()
    {
        var count = Running.Count;
        for (var i = 0; i < count; i++)
            if (Running[i].Target is EngineObject { IsDestroyed: true })
                Running[i].Kill();
    }

    internal static void Report(Exception fault) => EngineLog.Write(fault, about: null, beginning: "Tween: ");

    /// <summary>In this form the end is met to the last digit.</summary>
    private static float Between(float a, float b, float t) => a * (1 - t) + b * t;

    private static ValueTween<float> ToNumber(object target, Func<float> get, Action<float> set, float end, float s) => Start(target, get, set, end, s, Between, (a, b) => a + b);

    private static ValueTween<Vector3> ToPlace(object? target, Func<Vector3> get, Action<Vector3> set, Vector3 end, float s) =>
        Start(target, get, set, end, s, (a, b, t) => a * (1 - t) + b * t, (a, b) => a + b);

    private static ValueTween<Color> ToColor(object? target, Func<Color> get, Action<Color> set, Color end, float s) =>
        Start(target, get, set, end, s, (a, b, t) => Color.FromVector(a.ToVector() * (1 - t) + b.ToVector() * t), (a, b) => Color.FromVector(a.ToVector() + b.ToVector()));

    private static ValueTween<T> Start<T>(object? target, Func<T> get, Action<T> set, T end, float s, Func<T, T, float, T> between, Func<T, T, T> add)
    {
        var tween = new ValueTween<T>(target, get, set, end, s, between, add);
        Running.Add(tween);
        return tween;
    }
}
