using System.Numerics;

namespace Engine;

/// <summary>Sizes that objects ask for, and ways to give them one.</summary>
internal static class Measure
{
    /// <summary>What a layout element says, else what a fitted object's content needs, else the size that the rectangle has.</summary>
    public static float Preferred(RectTransform rect, Axis axis)
    {
        var element = rect.Object.Get<LayoutElement>();
        if (element is { Enabled: true } && element.Preferred(axis) >= 0)
            return Math.Max(element.Min(axis), element.Preferred(axis));

        var size = rect.Object.Get<ContentSizeFitter>() is { Enabled: true } fitter && fitter.FitOf(axis) == Fit.Preferred
            ? Content(rect, axis)
            : Along(rect.SizeDelta, axis);
        return element is { Enabled: true } ? Math.Max(element.Min(axis), size) : size;
    }

    /// <summary>What the components of an object need, without a look at its rectangle.</summary>
    private static float Content(RectTransform rect, Axis axis)
    {
        var most = 0f;
        foreach (var component in rect.Object.Components)
            if (component is IMeasured measured && component.Enabled)
                most = Math.Max(most, measured.Preferred(axis));
        return most;
    }

    public static float Min(RectTransform rect, Axis axis) =>
        rect.Object.Get<LayoutElement>() is { Enabled: true } element ? Math.Max(0, element.Min(axis)) : 0;

    public static float Flexible(RectTransform rect, Axis axis) =>
        rect.Object.Get<LayoutElement>() is { Enabled: true } element ? Math.Max(0, element.Flexible(axis)) : 0;

    public static bool IsArranged(Transform child) =>
        child.Object.ActiveSelf && child is RectTransform && child.Object.Get<LayoutElement>() is not { Enabled: true, Ignore: true };

    /// <summary>Hangs a rectangle on its parent's upper left corner.</summary>
    /// <param name="start">Distance from the left or the upper edge.</param>
    public static void Place(RectTransform child, Axis axis, float start, float size)
    {
        if (axis == Axis.Horizontal)
        {
            child.AnchorMin = child.AnchorMin with { X = 0 };
            child.AnchorMax = child.AnchorMax with { X = 0 };
            child.SizeDelta = child.SizeDelta with { X = size };
            child.AnchoredPosition = child.AnchoredPosition with { X = start + size * child.Pivot.X };
            return;
        }
        child.AnchorMin = child.AnchorMin with { Y = 1 };
        child.AnchorMax = child.AnchorMax with { Y = 1 };
        child.SizeDelta = child.SizeDelta with { Y = size };
        child.AnchoredPosition = child.AnchoredPosition with { Y = -start - size * (1 - child.Pivot.Y) };
    }

    public static float Along(Vector2 v, Axis axis) => axis == Axis.Horizontal ? v.X : v.Y;

    public static float Along(Padding padding, Axis axis) => axis == Axis.Horizontal ? padding.Left + padding.Right : padding.Top + padding.Bottom;
}
