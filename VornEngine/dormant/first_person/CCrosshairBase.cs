/*
 * Draws one crosshair out of movable parts. Init must run before Refresh: it lets each part store
 * its resting place and direction, then hides the whole. Refresh turns the size into a distance
 * and hands both to the parts, which are placed from their stored position, so repeated calls do
 * not add up.
 */
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>One kind of crosshair. Its parts move apart the less certain a shot is.</summary>
public abstract class CCrosshairBase : Component
{
    private const float UnitsPerSpread = 50;

    private float min;

    [Authored] private CCrosshairPart[] parts = [];
    [Authored] private float visualSpreadModificator = 5;

    [Authored]
    public Color DefaultColor { get; private set; } = Color.White;

    public abstract int GetCrosshairType();

    public abstract Enum GetCrosshairEnumType();

    public virtual void SetActiveState(bool state) => Object.SetActive(state);

    public void SetMinSpread(float value) => min = value * UnitsPerSpread;

    public float GetSpread() => visualSpreadModificator;

    public void Init()
    {
        foreach (var part in parts)
            part.Init();
        SetActiveState(false);
    }

    public void Refresh(float size, Color color, float alpha)
    {
        // The minimum is added at any size: a minimum spread of 0.1 gives 5 units, so size 2 with
        // the default modifier gives 5 + 2 * 5 = 15.
        foreach (var part in parts)
            part.Refresh(min + size * visualSpreadModificator, size, color, alpha);
    }
}

/// <summary>A line or a dot of a crosshair.</summary>
public sealed class CCrosshairPart : Component
{
    private Vector3 defaultPosition, rightDir;

    [Authored] private CanvasGroup? canvasGroup;
    [Authored] private Graphic? graphics;

    /// <summary>It moves away from its place, to its own right.</summary>
    [Authored] private bool updatePos = true;

    [Authored] private bool updateScale;
    [Authored] private float scaleMod;

    /// <summary>
    /// The direction is in the parent's space: a part turned by 90 degrees about z moves along the
    /// parent's y axis.
    /// </summary>
    public void Init() => (defaultPosition, rightDir) = (Transform.LocalPosition, Vector3.Transform(Vector3.UnitX, Transform.LocalRotation));

    public void Refresh(float distance, float size, Color color, float alpha)
    {
        if (updatePos)
            Transform.LocalPosition = defaultPosition + rightDir * distance;
        if (updateScale)
            Transform.LocalScale = new Vector3(1 + scaleMod * size);
        graphics?.Color = color;
        canvasGroup?.Alpha = alpha;
    }
}
