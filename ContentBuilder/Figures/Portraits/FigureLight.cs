using System.Numerics;

namespace ContentBuilder;

/// <summary>The light of the shader <c>Figure</c>, worked out for single points.</summary>
internal static class FigureLight
{
    /// <param name="paint">The surface's own colour with what is painted on it, in linear light.</param>
    /// <param name="material">Gloss, metal, glow, and how open the point is to the sky.</param>
    public static Vector3 At(Vector3 normal, Vector3 view, Vector3 paint, Vector3 albedo, Vector4 material, Vector3 rimColor)
    {
        var (gloss, metal, glow, open) = (material.X, material.Y, material.Z, material.W);
        var facing = Vector3.Dot(normal, Studio.TowardsKey);
        var lit = Grain.Step(-0.12f, 0.38f, facing) * Grain.Step(0.1f, 0.75f, open);
        var ambient = Vector3.Lerp(Studio.GroundColor, Studio.SkyColor, normal.Y * 0.5f + 0.5f);

        // Creases get darker and richer instead of grey.
        var shaded = Vector3.Lerp(paint * paint * 0.8f, paint, open);
        var light = Studio.KeyColor * lit * (0.75f + 0.25f * facing) + ambient * float.Lerp(0.35f, 1, open);
        var color = shaded * light + paint * (lit * (1 - lit)) * new Vector3(0.55f, 0.16f, 0.08f);

        if (metal > 0)
            color = Vector3.Lerp(color, color * 0.35f + Polished(normal, view, paint) * float.Lerp(0.4f, 1, open), metal);

        var shine = MathF.Pow(Math.Max(Vector3.Dot(normal, Vector3.Normalize(Studio.TowardsKey + view)), 0), float.Lerp(18, 70, gloss));
        color += Studio.KeyColor * Vector3.Lerp(Vector3.One, paint * 2, metal) * shine * gloss * lit;

        var grazing = 1 - Math.Max(Vector3.Dot(normal, view), 0);
        var rim = Grain.Step(0.5f, 0.95f, grazing) * (0.45f + 0.55f * normal.Y) * open;
        color += rimColor * Math.Max(rim, 0) * (new Vector3(0.35f) + paint);

        // What glows is hottest where one looks straight into it.
        var fire = Vector3.Lerp(albedo * 1.7f, albedo * albedo * 1.3f, Grain.Step(0.25f, 0.95f, grazing));
        color = Vector3.Lerp(color, fire + new Vector3(MathF.Pow(1 - grazing, 3) * 0.25f), glow);

        // Bright spots run softly into white; everything else keeps its colour.
        var squared = color * color;
        return Vector3.SquareRoot(color / Vector3.SquareRoot(Vector3.SquareRoot(Vector3.One + squared * squared)));
    }

    /// <summary>A made-up room: dark floor, bright horizon, calm sky. Enough for steel and gold to read as metal.</summary>
    private static Vector3 Polished(Vector3 normal, Vector3 view, Vector3 tint)
    {
        var height = Vector3.Reflect(-view, normal).Y;
        var horizon = Grain.Step(-0.35f, 0.12f, height) * (1 - 0.55f * Grain.Step(0.15f, 0.75f, height));
        return tint * (Studio.GroundColor * 0.5f + horizon * (Studio.SkyColor * 0.8f + Studio.KeyColor * 0.35f));
    }
}
