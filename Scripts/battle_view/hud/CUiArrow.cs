using System.Numerics;
using Engine;

namespace Client;

/// <summary>Points at something on the screen. Unturned it points down, and its own place is its tip.</summary>
[Needs(typeof(RectTransform))]
public sealed class CUiArrow : Component
{
    /// <summary>How far the tip reaches into what it touches, in units of the canvas.</summary>
    private const float Reach = 8;

    private const float JumpSize = 0.5f;
    private const float JumpDuration = 0.4f;

    /// <summary>The screen for which offsets are given.</summary>
    private static readonly Vector2 ReferenceResolution = new(1800, 900);

    private Transform? defaultParent;
    private RectTransform? followed;

    public static float CurrentResolutionConvertCoef => Math.Min(Screen.Width / ReferenceResolution.X, Screen.Height / ReferenceResolution.Y);

    public void Init()
    {
        defaultParent = Transform.Parent;
        Hide();
    }

    /// <param name="position">In pixels.</param>
    /// <param name="rotationDegrees">Against the clock.</param>
    /// <param name="newParent">Takes the arrow along until it is hidden.</param>
    public void Show(Vector3 position, Vector3 offset, float rotationDegrees, Transform? newParent)
    {
        if (newParent != null)
            Transform.SetParent(newParent);
        followed = null;
        Transform.Position = position + offset * CurrentResolutionConvertCoef;
        Transform.Rotation = Rotations.Euler(new Vector3(0, 0, rotationDegrees));
        Object.SetActive(true);
    }

    /// <summary>Touches an area from the side of the screen's middle, where there is always room. Called again whenever the area may have moved.</summary>
    /// <param name="area">In pixels.</param>
    /// <param name="fromSide">Leaves free what stands above it.</param>
    public void PointAt(Rect area, bool fromSide = false)
    {
        var screen = new Vector2(Screen.Width, Screen.Height);
        var side = Engine.Vector.Normalized((screen / 2 - area.Center) / screen);
        if (fromSide)
            side = side.X < 0 ? -Vector2.UnitX : Vector2.UnitX;
        // What is in the middle is pointed at from above.
        if (side == Vector2.Zero)
            side = Vector2.UnitY;

        var toEdge = Math.Min(area.Width / 2 / Math.Max(Math.Abs(side.X), float.Epsilon), area.Height / 2 / Math.Max(Math.Abs(side.Y), float.Epsilon));
        var tip = area.Center + side * Math.Max(0, toEdge - Reach * Transform.LossyScale.X);
        Show(new Vector3(tip, 0), Vector3.Zero, float.RadiansToDegrees(MathF.Atan2(-side.X, side.Y)), null);
    }

    /// <summary>Touches a part of the screen as <see cref="PointAt"/> does, and stays there when the window changes.</summary>
    public void Follow(RectTransform part)
    {
        PointAt(part.WorldArea);
        followed = part;
    }

    /// <summary>Says "here" to a player who clicks elsewhere.</summary>
    public void Jump()
    {
        if (!IsActiveAndEnabled)
            return;

        Tweens.CompleteAll(Transform);
        Tweens.Punch(Transform, new Vector3(JumpSize), JumpDuration).Unscaled();
    }

    public void Hide()
    {
        if (defaultParent != null && Transform.Parent != defaultParent)
            Transform.SetParent(defaultParent);
        Object.SetActive(false);
    }

    protected override void OnLateUpdate()
    {
        if (followed.Exists())
            Follow(followed);
    }
}
