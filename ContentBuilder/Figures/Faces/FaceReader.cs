/*
 * Turns a face element into a FaceStyle by looking up its eyes, brows and mouth by name among the
 * given styles and taking colours from the palette. Numbers that a style leaves out get defaults,
 * and a brow thickness or mouth width of 0 makes the painters leave that part out.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace ContentBuilder;

/// <summary>Puts a face together from named eyes, brows and mouths.</summary>
internal sealed class FaceReader(IReadOnlyList<ContentElement> styles)
{
    private static readonly SKColor DarkBrown = new(43, 25, 33);

    public FaceStyle? Read(ContentElement face, Palette palette)
    {
        // The checks stop at the first missing part, so only that one is reported, and the null
        // tells the caller that there is no face.
        if (Find(face, "eyes", "bright") is not { } eyes || Find(face, "brows", "soft") is not { } brows || Find(face, "mouth", "smile") is not { } mouth)
            return null;

        var hair = palette.Read(face, "hair", "hair").Color;
        return new FaceStyle
        {
            Eyes = new EyeStyle(
                eyes.Vector2("at", default), eyes.Vector2("size", Vector2.One), eyes.Number("tilt", 0), eyes.Number("lid", 0),
                eyes.Number("iris", 0.8f), eyes.Number("pupil", 0.5f), ToColor(palette.Read(face, "white", eyes.Text("white", "#FFFAF0")).Color)),
            Brows = new BrowStyle(brows.Number("height", 0), brows.Number("length", 0), brows.Number("thickness", 0), brows.Number("tilt", 0), brows.Number("arch", 0)),
            Mouth = new MouthStyle(mouth.Number("height", 0), mouth.Number("width", 0), mouth.Number("curve", 0), mouth.Number("skew", 0), mouth.Number("fangs", 0)),
            Iris = ToColor(palette.Read(face, "iris", "#6B4A2E").Color),
            Ink = DarkBrown,
            BrowColor = ToColor(hair * (0.6f + 0.35f * hair.Y)),
            Blush = face.Number("blush", 0.25f),
            Freckles = face.Flag("freckles"),
            SingleEye = face.Flag("single"),
        };
    }

    /// <summary>
    /// The first style of the right kind and name wins; a name without a match is reported on the
    /// face element, not on the styles.
    /// </summary>
    private ContentElement? Find(ContentElement face, string kind, string otherwise)
    {
        var name = face.Text(kind, otherwise);
        foreach (var style in styles)
            if (style.Kind == kind && style.Text("name") == name)
                return style;

        face.Fault($"there are no {kind} '{name}'");
        return null;
    }

    /// <summary>
    /// Expects parts from 0 to 1 and cuts off fractions, so 0.5 becomes 127.
    /// </summary>
    private static SKColor ToColor(Vector3 color) => new((byte)(color.X * 255), (byte)(color.Y * 255), (byte)(color.Z * 255));
}
