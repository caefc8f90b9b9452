using System.Numerics;
using VornEngine;

namespace Engine;

/// <summary>Draws what a camera sees: shadows, solid things, the sky, then everything that glows or drifts.</summary>
internal static class SceneRenderer
{
    private static readonly DrawList List = new();
    private static readonly Dictionary<Camera, Memory> Memories = [];

    static SceneRenderer() => StaticState.OnRestart(Memories.Clear);

    /// <summary>Raise it when something that counts as still has appeared, changed or gone.</summary>
    public static int StillVersion { get; set; }

    /// <summary>How many have been begun. Within one of them nothing moves.</summary>
    public static int Pictures { get; private set; }

    public static void Draw(Camera camera)
    {
        Pictures++;
        Quality.Apply();
        var view = camera.View * camera.Projection;
        var towardsSun = SceneLight.Apply(camera);
        // Effects may flash, so they are asked before anything is drawn.
        Flashes.Begin();
        GroundChanges.Begin(towardsSun);
        EffectBatch.Shared.Begin(camera);
        EffectBatch.Shared.Collect(camera);
        SceneLight.AddLamps(camera);
        Flashes.Apply();

        if (HasShadows(camera))
            MemoryOf(camera).Shadow.Draw(camera, towardsSun);
        else
            SunShadow.Leave();

        Shader.Globals.Set(ShaderIds.ViewProjection, view);
        Shader.Globals.Set(ShaderIds.Eye, camera.Transform.Position);
        if (Quality.Current.KeepsScenery && camera.Target != null)
            DrawWithStillScenery(camera, view);
        else
            DrawScene(camera, view, camera.Target, SceneShare.All);
        EffectBatch.Shared.Draw();
        if (GraphicsDevice.Current.IsSoftware && camera.Target != null && Memories.TryGetValue(camera, out var memory))
            memory.PrepareNext();
    }

    /// <summary>Adds everything on the camera's layers.</summary>
    public static void Collect(Camera camera, DrawList list)
    {
        foreach (var renderer in Renderer.Live)
        {
            if (!camera.Shows(renderer.Object) || (list.ForShadow && !renderer.CastsShadow))
                continue;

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
        if (!Memories.Remove(camera, out var memory))
            return;

        memory.Scenery?.Release();
        memory.Next?.Release();
        memory.Shadow.Release();
    }

    private static Memory MemoryOf(Camera camera)
    {
        if (!Memories.TryGetValue(camera, out var memory))
            Memories.Add(camera, memory = new Memory());
        return memory;
    }

    private static void DrawScene(Camera camera, in Matrix4x4 view, RenderTexture? target, SceneShare share)
    {
        Engine.Draw.Target(target);
        if (share != SceneShare.Moving)
            Engine.Draw.Clear(depth: true, camera.Background.A > 0 || target != null ? BackgroundOf(camera, target) : null);
        List.Begin(view, camera.Transform.Position, forShadow: false, share);
        Collect(camera, List);
        List.Draw();
        if (share != SceneShare.Moving && camera.Background.A > 0 && Surroundings.CurrentSky is { } sky)
        {
            sky.Use();
            Engine.Draw.Screen();
        }
        List.Clear();
    }

    private static Color BackgroundOf(Camera camera, RenderTexture? target)
    {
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
        var rests = kept.LastSeen == wanted;
        kept.LastSeen = wanted;
        if (!rests)
        {
            DrawScene(camera, view, target, SceneShare.All);
            return;
        }

        if (kept.Scenery is not { } picture || picture.Width != target.Width || picture.Height != target.Height || picture.Format != target.Format || picture.Samples != target.Samples)
        {
            kept.Scenery?.Release();
            kept.Scenery = picture = RenderTexture.Take(target.Width, target.Height, target.DepthBits, target.Samples, target.Format);
            kept.Shown = default;
        }
        if (kept.Shown != wanted)
        {
            DrawKept(camera, view, picture, kept.Shadow);
            kept.Shown = wanted;
            kept.Next?.Release();
            kept.Next = null;
        }
        if (kept.Next is { } next)
        {
            target.Swap(next);
            next.Release();
            kept.Next = null;
        }
        else
            Engine.Draw.Copy(picture, target);
        DrawScene(camera, view, target, SceneShare.Moving);
    }

    /// <summary>Without the shadows and the flashes of this moment, which would stay.</summary>
    private static void DrawKept(Camera camera, in Matrix4x4 view, RenderTexture picture, SunShadow shadow)
    {
        Flashes.Hide();
        shadow.Show(ofMoving: false);
        DrawScene(camera, view, picture, SceneShare.Still);
        shadow.Show(ofMoving: true);
        Flashes.Show();
    }

    private static bool HasShadows(Camera camera)
    {
        foreach (var renderer in Renderer.Live)
            if (renderer.CastsShadow && camera.Shows(renderer.Object))
                return true;
        return false;
    }

    /// <summary>What is kept for a camera from one picture to the next.</summary>
    private sealed class Memory
    {
        public readonly SunShadow Shadow = new();
        public RenderTexture? Scenery;

        /// <summary>A copy of the scenery that the next picture is drawn over.</summary>
        public RenderTexture? Next;

        public (Matrix4x4 View, int Version) LastSeen;
        public (Matrix4x4 View, int Version) Shown;

        /// <summary>
        /// Where the processor draws, a plain copy is forty times cheaper than a drawn one, but it waits until everything else
        /// is drawn. Now that costs nothing, because whoever finishes this picture waits for it too. It saves a tenth of a fight's work.
        /// </summary>
        public void PrepareNext()
        {
            Shadow.PrepareNext();
            if (Scenery == null || Shown != LastSeen)
                return;

            Next ??= RenderTexture.Take(Scenery.Width, Scenery.Height, Scenery.DepthBits, Scenery.Samples, Scenery.Format);
            GraphicsDevice.Current.CopyTarget(Scenery.Target, Next.Target, withDepth: true);
        }
    }
}
