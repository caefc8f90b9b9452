/*
 * Turns the light and air settings of a place's recipe into one Atmosphere, in a single pass
 * without any state. Each setting is read by name from its part of the recipe, with a fallback
 * value beside it, so the look of a plain recipe is decided here.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>Light and air from a recipe's <c>sun</c>, <c>fog</c> and <c>grade</c>.</summary>
internal static class AtmosphereReader
{
    public static Atmosphere Read(PlaceRecipe recipe)
    {
        ContentElement sun = recipe.Part("sun"), fog = recipe.Part("fog"), grade = recipe.Part("grade");
        // Scales only Sky and Bounce; the sun has its own power. Colours pass through
        // Colors.ToLight before they are multiplied, so a strength scales the light and not the
        // colour as it is written.
        var ambient = sun.Number("ambient", 1);
        return new Atmosphere
        {
            TowardsSun = Vector3.Normalize(sun.Vector3("from", new Vector3(-0.5f, 0.7f, 0.5f))),
            Sun = Colors.ToLight(sun.Paint("color", "#ffe2b0")) * sun.Number("power", 3),
            Sky = Colors.ToLight(sun.Paint("sky", "#8fb0d8")) * ambient,
            Bounce = Colors.ToLight(sun.Paint("bounce", "#6a6040")) * ambient,
            Fog = Colors.ToLight(fog.Paint("color", "#a8c0c8")),
            SunnyFog = Colors.ToLight(fog.Paint("sun", "#ffe8b8")),
            FogStart = fog.Number("near", 14),
            FogEnd = fog.Number("far", 55),
            FogCover = fog.Number("cover", 0.9f),
            FogHeight = fog.Number("height", 18),
            Exposure = grade.Number("exposure", 1),
            Bloom = grade.Number("bloom", 0.6f),
            BloomThreshold = grade.Number("threshold", 0.9f),
            ShadowTint = Colors.ToLight(grade.Paint("shadows", "#ffffff")),
            LightTint = Colors.ToLight(grade.Paint("lights", "#ffffff")),
            Contrast = grade.Number("contrast", 0.3f),
            Saturation = grade.Number("saturation", 1.1f),
            Vignette = grade.Number("vignette", 0.5f),
        };
    }
}
