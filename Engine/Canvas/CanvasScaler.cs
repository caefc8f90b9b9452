using System.Numerics;

namespace Engine;

/// <summary>Chooses how many pixels a unit of the canvas on its object has.</summary>
public sealed class CanvasScaler : Component
{
    public static readonly Vector2 StandardResolution = new(1280, 720);

    /// <summary>The size in units for which the screens are laid out.</summary>
    [Authored]
    public Vector2 ReferenceResolution { get; set; } = StandardResolution;

    /// <summary>0 keeps the reference width, 1 its height, numbers between them weigh both. None keeps at least both, and one direction grows.</summary>
    [Authored]
    public float? MatchWidthOrHeight { get; set; }

    internal float ScaleFor(Vector2 pixels) => Scale(pixels / ReferenceResolution, MatchWidthOrHeight);

    internal static float StandardScaleFor(Vector2 pixels) => Scale(pixels / StandardResolution, null);

    private static float Scale(Vector2 ratio, float? match) => match is { } weight
        ? MathF.Pow(ratio.X, 1 - weight) * MathF.Pow(ratio.Y, weight)
        : Math.Min(ratio.X, ratio.Y);
}
