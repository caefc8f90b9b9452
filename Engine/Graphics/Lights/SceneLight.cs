using System.Numerics;
using VornEngine;

namespace Engine;

/// <summary>Tells all shaders how a scene is lit: by the sun, the sky, the air and the light that was baked into its place.</summary>
internal static class SceneLight
{
    private static readonly int Time = Shader.Id("time");
    private static readonly int SceneTime = Shader.Id("sceneTime");
    private static readonly int TowardsSun = Shader.Id("towardsSun");
    private static readonly int SunColor = Shader.Id("sunColor");
    private static readonly int SkyColor = Shader.Id("skyColor");
    private static readonly int BounceColor = Shader.Id("bounceColor");
    private static readonly int FogColor = Shader.Id("fogColor");
    private static readonly int FogSunColor = Shader.Id("fogSunColor");
    private static readonly int FogShape = Shader.Id("fogShape");
    private static readonly int BakedLight = Shader.Id("bakedLight");
    private static readonly int BakedPlace = Shader.Id("bakedPlace");

    // For whoever turns the light into a finished picture.
    private static readonly int Exposure = Shader.Id("exposure");
    private static readonly int BloomStrength = Shader.Id("bloomStrength");
    private static readonly int BloomThreshold = Shader.Id("bloomThreshold");
    private static readonly int ShadowTint = Shader.Id("shadowTint");
    private static readonly int LightTint = Shader.Id("lightTint");
    private static readonly int Grade = Shader.Id("grade");

    private static Texture? openSky;

    static SceneLight() => StaticState.OnRestart(() => openSky = null);

    /// <returns>The direction towards the sun.</returns>
    public static Vector3 Apply(Camera camera)
    {
        var air = Surroundings.Current;
        var (towardsSun, sun) = (air.TowardsSun, air.Sun);
        foreach (var light in Light.Live)
            if (light.Kind == LightKind.Sun && light.Shines(camera))
                (towardsSun, sun) = (-light.Transform.Forward, light.Radiance);

        var globals = Shader.Globals;
        globals.Set(Time, Engine.Time.Now);
        globals.Set(SceneTime, Engine.Time.SceneNow);
        globals.Set(TowardsSun, towardsSun);
        globals.Set(SunColor, sun);
        globals.Set(SkyColor, air.Sky);
        globals.Set(BounceColor, air.Bounce);
        globals.Set(FogColor, air.Fog);
        globals.Set(FogSunColor, air.SunnyFog);
        globals.Set(FogShape, new Vector4(air.FogStart, air.FogEnd, air.FogCover, air.FogHeight));
        globals.Set(Exposure, air.Exposure);
        globals.Set(BloomStrength, air.Bloom);
        globals.Set(BloomThreshold, air.BloomThreshold);
        globals.Set(ShadowTint, air.ShadowTint);
        globals.Set(LightTint, air.LightTint);
        globals.Set(Grade, new Vector3(air.Contrast, air.Saturation, air.Vignette));
        // Without a place nothing is baked: no lamps, and all of the sky is open.
        if (!globals.Has(BakedLight))
            SetBaked(openSky ??= new Texture(1, 1, [0, 0, 0, 255]), Vector4.One);
        return towardsSun;
    }

    /// <summary>Lamps that are no part of a place shine like flashes.</summary>
    public static void AddLamps(Camera camera)
    {
        foreach (var light in Light.Live)
            if (light.Kind == LightKind.Lamp && light.Shines(camera))
                Flashes.Add(light.Transform.Position, light.Range, light.Radiance);
    }

    /// <summary>Takes over the light that was baked into a place, until the next one comes.</summary>
    public static void TakeBaked(Place? place)
    {
        if (place == null)
            Shader.Globals.Remove(BakedLight);
        else
            SetBaked(place.GroundLight, place.GroundArea);
    }

    private static void SetBaked(Texture light, Vector4 area)
    {
        Shader.Globals.Set(BakedLight, light);
        Shader.Globals.Set(BakedPlace, area);
    }
}
