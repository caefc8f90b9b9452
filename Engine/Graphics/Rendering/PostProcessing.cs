/*
 * Lets a camera draw into a texture of its own and afterwards turns that into the picture on the
 * camera's real target. BeforeRender swaps the target and keeps the old one in outer; AfterRender
 * puts it back, runs Process and releases the texture, so the two belong together around each
 * rendering. Process makes a quarter-size copy that feeds both the blur for depth of field and the
 * bloom chain, and Finish joins them with the scene. The materials are made on first use and kept.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// Turns the light that a camera has drawn into the finished picture: bloom from a chain of small copies, then one pass
/// for everything else. It also decides how large the scene is drawn, by the quality level.
/// </summary>
[Needs(typeof(Camera))]
public sealed class PostProcessing : Component, ICameraHook
{
    private const int Steps = 5;

    /// <summary>Where the fight is sharp when nothing else is set: at the height of a hero's chest.</summary>
    private const float FocusHeight = 2;

    private static readonly int Source = Shader.Id("source");
    private static readonly int Spread = Shader.Id("spread");
    private static readonly int Threshold = Shader.Id("threshold");
    private static readonly int Strength = Shader.Id("strength");
    private static readonly int Scene = Shader.Id("scene");
    private static readonly int DepthPicture = Shader.Id("depth");
    private static readonly int Soft = Shader.Id("soft");
    private static readonly int Bloom = Shader.Id("bloom");
    private static readonly int Texel = Shader.Id("texel");
    private static readonly int Exposure = Shader.Id("exposure");
    private static readonly int BloomStrength = Shader.Id("bloomStrength");
    private static readonly int Focus = Shader.Id("focus");
    private static readonly int FarPlane = Shader.Id("farPlane");
    private static readonly int ShadowTint = Shader.Id("shadowTint");
    private static readonly int LightTint = Shader.Id("lightTint");
    private static readonly int Grade = Shader.Id("grade");

    private readonly RenderTexture[] chain = new RenderTexture[Steps];
    private Material? shrink, widen, finish, copy;
    /// <summary>
    /// The level that the keywords of finish were last set for; null until the first time.
    /// </summary>
    private Quality? quality;
    /// <summary>
    /// A null outer can mean the screen, so only scene tells whether a picture is under way.
    /// </summary>
    private RenderTexture? scene, outer;

    /// <summary>The distance that is sharp; 0 looks for it by itself.</summary>
    [Authored]
    public float FocusDistance { get; set; }

    public void BeforeRender(Camera camera)
    {
        // Without a device that draws, or with a shader missing, the camera keeps its own target
        // and scene stays null, so AfterRender does nothing.
        if (!GraphicsDevice.Current.Draws || !FindMaterials())
            return;

        outer = camera.Target;
        var quality = Quality.Current;
        var scale = quality.ScaleOf(camera.PixelHeight);
        var samples = GraphicsDevice.Current.IsSoftware ? 1 : quality.Samples;
        // Half floats keep light brighter than 1, which the bloom threshold and the exposure still
        // work on.
        camera.Target = scene = RenderTexture.Take((int)(camera.PixelWidth * scale), (int)(camera.PixelHeight * scale), depthBits: 24, samples, PixelFormat.Rgba16F);
    }

    public void AfterRender(Camera camera)
    {
        if (scene == null)
            return;

        camera.Target = outer;
        Process(camera, scene);
        scene.Release();
        // Cleared only now, because Finish still reads outer.
        scene = outer = null;
    }

    private void Process(Camera camera, RenderTexture scene)
    {
        var look = Surroundings.Current;
        // Taken at every quality level, because Finish sets soft and the first of the chain as
        // textures even when their effects are off.
        var quarter = Take(scene, 4);
        var soft = Take(scene, 4);
        for (var i = 0; i < Steps; i++)
            chain[i] = Take(scene, 4 << i);

        // Both effects start from this copy, so it is made once if either is on. A threshold of 0
        // goes with it, as the bloom's own comes later.
        if (Quality.Current.Bloom || Quality.Current.DepthOfField)
            Shrink(scene, quarter, 1, 0);
        if (Quality.Current.DepthOfField)
            Widen(quarter, soft, 1, add: false);
        if (Quality.Current.Bloom)
            AddBloom(quarter, look.BloomThreshold);

        Finish(camera, scene, soft, look);

        quarter.Release();
        soft.Release();
        foreach (var step in chain)
            step.Release();
    }

    /// <summary>
    /// Never smaller than 2 pixels a side: a scene 100 high gives 1 at a 64th, which is raised to
    /// 2.
    /// </summary>
    private static RenderTexture Take(RenderTexture scene, int part) =>
        RenderTexture.Take(Math.Max(2, scene.Width / part), Math.Max(2, scene.Height / part), format: PixelFormat.Rgba16F);

    private bool FindMaterials()
    {
        // The four materials are set together, so finish stands for all of them. While a shader is
        // missing, each call looks again.
        if (finish == null)
        {
            if (Shader.Find("Shrink") is not { } shrinkShader || Shader.Find("Widen") is not { } widenShader
                || Shader.Find("Finish") is not { } finishShader || Shader.Find("Copy") is not { } copyShader)
                return false;

            (shrink, widen, finish, copy) = (new Material(shrinkShader), new Material(widenShader), new Material(finishShader), new Material(copyShader));
        }
        // Records compare by value, so the keywords are set again only when the settings differ.
        if (quality != Quality.Current)
        {
            quality = Quality.Current;
            finish.SetKeyword("BLOOM", quality.Bloom);
            finish.SetKeyword("SMOOTH_EDGES", quality.SmoothEdges);
            finish.SetKeyword("DEPTH_OF_FIELD", quality.DepthOfField);
        }
        return true;
    }

    private void Finish(Camera camera, RenderTexture scene, RenderTexture soft, Atmosphere look)
    {
        // A smaller picture is finished at its own size and only then enlarged: that costs less and looks the same.
        var isSmaller = scene.Height < (outer?.Height ?? GraphicsDevice.Current.ScreenHeight);
        // When the scene is not smaller, this may be null, which is the screen.
        var finished = isSmaller ? RenderTexture.Take(scene.Width, scene.Height) : outer;
        var focus = FocusDistance > 0 ? FocusDistance : FindFocus(camera);
        finish!.SetTexture(Scene, scene);
        finish.SetTexture(DepthPicture, scene.Depth);
        finish.SetTexture(Soft, soft);
        finish.SetTexture(Bloom, chain[0]);
        finish.SetVector(Texel, new Vector4(1f / scene.Width, 1f / scene.Height, 0, 0));
        finish.SetFloat(Exposure, look.Exposure);
        finish.SetFloat(BloomStrength, look.Bloom);
        // Four numbers share one vector: for a focus of 20 the second is 9, and the last is the
        // near plane.
        finish.SetVector(Focus, new Vector4(focus, focus * 0.45f, 0.85f, camera.Near));
        finish.SetFloat(FarPlane, camera.Far);
        finish.SetVector(ShadowTint, new Vector4(look.ShadowTint, 0));
        finish.SetVector(LightTint, new Vector4(look.LightTint, 0));
        finish.SetVector(Grade, new Vector4(look.Contrast, look.Saturation, look.Vignette, 0));
        // A background with an alpha of 0 takes pass 1, both here and when the picture is
        // enlarged.
        var pass = camera.Background.A > 0 ? 0 : 1;
        // The picture taken in between must start out clear for pass 1. An outer target drawn to
        // directly is not cleared, so what it holds stays underneath.
        if (isSmaller && pass == 1)
        {
            Draw.Target(finished);
            Draw.Clear(depth: false, Color.Clear);
        }
        Cover(finish, finished, pass);
        if (!isSmaller)
            return;

        copy!.SetTexture(Source, finished);
        Cover(copy, outer, pass);
        finished!.Release();
    }

    private static float FindFocus(Camera camera)
    {
        const float nearest = 6, farthest = 40;
        var transform = camera.Transform;
        var down = -transform.Forward.Y;
        // Follows the view down to the focus height: from a height of 12 with a forward Y of -0.5
        // it is (12 - 2) / 0.5 = 20. A level or rising view hardly or never gets there, so it
        // takes 20 instead of dividing by almost nothing.
        return down < 0.02f ? farthest / 2 : Math.Clamp((transform.Position.Y - FocusHeight) / down, nearest, farthest);
    }

    /// <summary>Bright parts shrink step by step and are laid over each other again on the way back.</summary>
    private void AddBloom(RenderTexture quarter, float threshold)
    {
        // Only this first step applies the threshold; the later ones pass on what it let through.
        Shrink(quarter, chain[0], 0.5f, threshold);
        for (var i = 1; i < Steps; i++)
            Shrink(chain[i - 1], chain[i], 1, 0);
        // Runs from the smallest up, so that each step hands on what it has gathered and all of it
        // ends in chain[0], the one that Finish reads.
        for (var i = Steps - 1; i > 0; i--)
            Widen(chain[i], chain[i - 1], 0.85f, add: true);
    }

    private void Shrink(RenderTexture from, RenderTexture to, float spread, float threshold)
    {
        shrink!.SetTexture(Source, from);
        // Pixels of the source become texture coordinates: a spread of 0.5 on a width of 480 is
        // 0.5 / 480.
        shrink.SetVector(Spread, new Vector4(spread / from.Width, spread / from.Height, 0, 0));
        shrink.SetFloat(Threshold, threshold);
        Cover(shrink, to);
    }

    private void Widen(RenderTexture from, RenderTexture to, float strength, bool add)
    {
        widen!.SetTexture(Source, from);
        widen.SetVector(Spread, new Vector4(1f / from.Width, 1f / from.Height, 0, 0));
        widen.SetFloat(Strength, strength);
        Cover(widen, to, add ? 1 : 0);
    }

    /// <summary>
    /// Setting the target also fits the viewport to it, and Screen draws with the program that Use
    /// has left, so Use comes right before it. A null target is the screen.
    /// </summary>
    private static void Cover(Material material, RenderTexture? target, int pass = 0)
    {
        Draw.Target(target);
        material.Use(pass);
        Draw.Screen();
    }
}
