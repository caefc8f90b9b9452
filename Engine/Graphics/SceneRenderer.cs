/*
 * Draws one picture per call of Draw in a fixed order: quality and light are set, effects and
 * lamps are gathered, then come the sun's shadows, the scene and at last the effects. The scene
 * goes through DrawAll, either in one go or, if the quality level asks for it and the camera has a
 * target, split into kept still scenery and moving things. What a camera keeps between pictures
 * lies in its Memory, made on first use and given back by Forget. All cameras share one draw list,
 * so DrawAll must not be entered again while it runs.
 */
using System.Numerics;
using VornEngine;

namespace Engine;

/// <summary>Draws what a camera sees: shadows, solid things, the sky, then everything that glows or drifts.</summary>
internal static class SceneRenderer
{
    /// <summary>
    /// Shader.Id gives each name one number and keeps it over a restart, so these are fetched once
    /// and stay valid.
    /// </summary>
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

    private static readonly DrawList List = new();
    private static readonly Dictionary<Camera, Memory> Memories = [];

    private static Texture? openSky;

    static SceneRenderer() => StaticState.OnRestart(() =>
    {
        Memories.Clear();
        // A restart empties Shader.Globals too, so SetLight then finds no baked light and makes
        // this texture anew.
        openSky = null;
    });

    /// <summary>Raise it when something that counts as still has appeared, changed or gone.</summary>
    public static int StillVersion { get; set; }

    /// <summary>How many have been begun. Within one of them nothing moves.</summary>
    public static int Pictures { get; private set; }

    public static void Draw(Camera camera)
    {
        Pictures++;
        // Comes before the scene, because a changed level raises StillVersion and so outdates the
        // kept scenery for this very picture.
        Quality.Apply();
        var view = camera.View * camera.Projection;
        var light = SetLight(camera);
        Flashes.Begin();
        EffectBatch.Shared.Begin(camera);
        EffectBatch.Shared.Collect(camera);
        // Lamps are handed over as flashes, so they must be added between Flashes.Begin and
        // Flashes.Apply.
        AddLamps(camera);
        Flashes.Apply();

        if (Quality.Current.Shadows != ShadowQuality.None && HasShadows(camera))
            MemoryOf(camera).Shadow.Draw(camera, light);
        else
            SunShadow.Leave();

        Shader.Globals.Set(ShaderIds.ViewProjection, view);
        Shader.Globals.Set(ShaderIds.Eye, camera.Transform.Position);
        if (Quality.Current.StillScenery && camera.Target != null)
            DrawWithStillScenery(camera, view);
        else
            DrawAll(camera, view, camera.Target, still: null);
        // Both ways end with the camera's own target set, so effects land in the finished picture
        // and not in the kept scenery.
        EffectBatch.Shared.Draw();
    }

    /// <summary>Adds everything on the camera's layers.</summary>
    public static void Collect(Camera camera, DrawList list)
    {
        foreach (var renderer in Renderer.Live)
        {
            // Layers is a mask and Layer a bit number: with Layers 5 (binary 101), layers 0 and 2
            // are seen and layer 1 is not.
            if ((camera.Layers >> renderer.Object.Layer & 1) == 0 || (list.ForShadow && !renderer.CastsShadow))
                continue;

            // A renderer that throws is logged and the others still get their turn. Collect must
            // not enable or disable renderers, since that changes the list walked here.
            try
            {
                renderer.Collect(list);
            }
            catch (Exception fault)
            {
                EngineLog.Write(fault, renderer);
            }
        }
    }

    public static void Forget(Camera camera)
    {
        // A camera that drew neither shadows nor kept scenery has no memory, and nothing to
        // release.
        if (!Memories.Remove(camera, out var memory))
            return;

        memory.Scenery?.Release();
        memory.Shadow.Release();
    }

    private static Memory MemoryOf(Camera camera)
    {
        if (!Memories.TryGetValue(camera, out var memory))
            Memories.Add(camera, memory = new Memory());
        return memory;
    }

    /// <summary>
    /// With still null everything is drawn, with true only what stands still, with false only the
    /// rest, over a picture that has its background, sky and depths already.
    /// </summary>
    private static void DrawAll(Camera camera, in Matrix4x4 view, RenderTexture? target, bool? still)
    {
        Engine.Draw.Target(target);
        // Without a target and with a background of alpha 0 only the depths are cleared, so the
        // colours already there stay.
        if (still != false)
            Engine.Draw.Clear(depth: true, camera.Background.A > 0 || target != null ? BackgroundOf(camera, target) : null);
        List.Begin(view, camera.Transform.Position, forShadow: false, still);
        Collect(camera, List);
        List.Draw();
        if (still != false && camera.Background.A > 0 && Surroundings.CurrentSky is { } sky)
        {
            sky.Use();
            Engine.Draw.Screen();
        }
        List.Clear();
    }

    private static Color BackgroundOf(Camera camera, RenderTexture? target)
    {
        // A target in Rgba16F holds light values, so the background is converted for it; its alpha
        // stays as it is.
        if (target?.Format != PixelFormat.Rgba16F)
            return camera.Background;

        var light = Atmosphere.ToLight(camera.Background);
        return new Color(light.X, light.Y, light.Z, camera.Background.A);
    }

    /// <summary>
    /// While the camera rests, what stands still is copied from a kept picture. That saves most of the time in software
    /// rendering. A camera on its way would only pay for the copy, so it draws as usual.
    /// </summary>
    private static void DrawWithStillScenery(Camera camera, in Matrix4x4 view)
    {
        var kept = MemoryOf(camera);
        var target = camera.Target!;
        var wanted = (view, StillVersion);
        // The comparison is exact, so the slightest move counts. After a move, the first picture
        // is drawn whole, the second fills the kept scenery and copies it, and the third only
        // copies, as long as view and version stay the same.
        var rests = kept.LastSeen == wanted;
        kept.LastSeen = wanted;
        if (!rests)
        {
            DrawAll(camera, view, target, still: null);
            return;
        }

        if (kept.Scenery is not { } picture || picture.Width != target.Width || picture.Height != target.Height || picture.Format != target.Format || picture.Samples != target.Samples)
        {
            kept.Scenery?.Release();
            kept.Scenery = picture = RenderTexture.Take(target.Width, target.Height, target.DepthBits, target.Samples, target.Format);
            // The new texture does not hold the scenery yet, so this makes the next check draw it.
            kept.Shown = default;
        }
        if (kept.Shown != wanted)
        {
            DrawAll(camera, view, picture, still: true);
            kept.Shown = wanted;
        }
        // The depths are copied too, so that scenery in front still hides the moving things drawn
        // next.
        GraphicsDevice.Current.CopyTarget(picture.Target, target.Target, withDepth: true);
        DrawAll(camera, view, target, still: false);
    }

    /// <returns>The direction towards the sun.</returns>
    private static Vector3 SetLight(Camera camera)
    {
        var air = Surroundings.Current;
        var (towardsSun, sun) = (air.TowardsSun, air.Sun);
        // The last sun in the list that shares a layer with the camera wins; without one, the
        // surroundings' own sun stays.
        foreach (var light in Light.Live)
            if (light.Kind == LightKind.Sun && (light.Layers & camera.Layers) != 0)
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
        // Without a place nothing is baked: no lamps, and all of the sky is open.
        if (!globals.Has(BakedLight))
        {
            // Set only when no baked light is there, so a place's own is not overwritten. The
            // texture is made once and used again.
            globals.Set(BakedLight, openSky ??= new Texture(1, 1, [0, 0, 0, 255]));
            globals.Set(BakedPlace, Vector4.One);
        }
        return towardsSun;
    }

    private static void AddLamps(Camera camera)
    {
        foreach (var light in Light.Live)
            if (light.Kind == LightKind.Lamp && (light.Layers & camera.Layers) != 0)
                Flashes.Add(light.Transform.Position, light.Range, light.Radiance);
    }

    private static bool HasShadows(Camera camera)
    {
        // One visible caster is enough, so the search ends at the first.
        foreach (var renderer in Renderer.Live)
            if (renderer.CastsShadow && (camera.Layers >> renderer.Object.Layer & 1) != 0)
                return true;
        return false;
    }

    /// <summary>What is kept for a camera from one picture to the next.</summary>
    private sealed class Memory
    {
        public readonly SunShadow Shadow = new();
        public RenderTexture? Scenery;
        /// <summary>
        /// LastSeen changes with each picture that may use kept scenery, Shown only when that
        /// scenery is drawn anew.
        /// </summary>
        public (Matrix4x4 View, int Version) LastSeen;
        public (Matrix4x4 View, int Version) Shown;
    }
}
