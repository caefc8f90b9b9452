using System.Numerics;
using SkiaSharp;

namespace ContentBuilder;

/// <summary>What a face looks like when it is calm. Lengths are in head sizes, angles in degrees.</summary>
internal sealed record FaceStyle
{
    public required EyeStyle Eyes { get; init; }

    public required BrowStyle Brows { get; init; }

    public required MouthStyle Mouth { get; init; }

    public SKColor Iris { get; init; }

    public SKColor Ink { get; init; }

    public SKColor BrowColor { get; init; }

    /// <summary>0 is none.</summary>
    public float Blush { get; init; }

    public bool Freckles { get; init; }

    /// <summary>One eye in the middle of the picture, for heads with eyes at their sides.</summary>
    public bool SingleEye { get; init; }
}

/// <param name="At">Place of the left eye; the right one mirrors it.</param>
/// <param name="Lid">Share of the eye that the upper lid covers.</param>
/// <param name="Iris">Size of the iris as a share of the eye's height; 0 leaves the eye a plain glowing shape.</param>
/// <param name="Pupil">Width of the pupil as a share of the iris: small is a cat's slit.</param>
internal sealed record EyeStyle(Vector2 At, Vector2 Size, float Tilt, float Lid, float Iris, float Pupil, SKColor White);

internal sealed record BrowStyle(float Height, float Length, float Thickness, float Tilt, float Arch);

/// <param name="Curve">Positive smiles.</param>
/// <param name="Skew">Lifts one corner.</param>
/// <param name="Fangs">Two teeth that show: up from the lower jaw when negative.</param>
internal sealed record MouthStyle(float Height, float Width, float Curve, float Skew, float Fangs);
