using System.Numerics;

namespace Engine;

/// <summary>
/// One shadow map for the sun around the middle of the picture. What never moves is drawn into it when the camera has
/// gone on a few steps; every frame starts from that copy and adds only what moves. Each camera has its own.
/// </summary>
internal sealed class SunShadow
{
    private const float Reach = 19;
    private const float Depth = 80;

    /// <summary>How far ahead of the camera the middle lies, on the ground.</summary>
    private const float Ahead = 20;

    /// <summary>The map moves on in whole texels, or its edges would crawl.</summary>
    private static float Step => Reach * 2 / Size * 96;

    private static readonly int MatrixId = Shader.Id("shadowMatrix");
    private static readonly int MapId = Shader.Id("shadowMap");

    private static readonly DrawList List = new();

    /// <summary>Where the processor draws a plainer picture, two thirds of the texels are enough for it.</summary>
    private static int Size => GraphicsDevice.Current.IsSoftware && !Quality.Current.SoftShadows ? 1024 : 1536;

    private RenderTexture? scenery;
    private RenderTexture? frame, lastFrame;
    private (Vector3 Sun, Vector3 Middle, int Version) drawn;

    /// <summary>The map that comes next has the shadows of scenery already.</summary>
    private bool isNextPrepared;

    public void Release()
    {
        scenery?.Release();
        frame?.Release();
        lastFrame?.Release();
        (scenery, frame, lastFrame, isNextPrepared) = (null, null, null, false);
    }

    public void Draw(Camera camera, Vector3 towardsSun)
    {
        if (scenery != null && scenery.Width != Size)
            Release();
        if (scenery == null || frame == null)
        {
            scenery = RenderTexture.Take(Size, Size, depthBits: 24, format: PixelFormat.None);
            frame = RenderTexture.Take(Size, Size, depthBits: 24, format: PixelFormat.None);
            drawn = default;
        }

        var (matrix, middle) = Aim(camera.Transform, towardsSun);
        Shader.Globals.Set(ShaderIds.ViewProjection, matrix);
        var wanted = (towardsSun, middle, SceneRenderer.StillVersion);
        var isNew = drawn != wanted;
        if (isNew)
        {
            Engine.Draw.Target(scenery);
            Engine.Draw.Clear(depth: true, null);
            Cast(camera, matrix, SceneShare.Still);
            (drawn, isNextPrepared) = (wanted, false);
        }
        if (!Quality.Current.MovingShadows)
        {
            Apply(matrix, scenery);
            return;
        }

        if (GraphicsDevice.Current.IsSoftware)
        {
            isNew |= lastFrame == null;
            lastFrame ??= RenderTexture.Take(Size, Size, depthBits: 24, format: PixelFormat.None);
            (frame, lastFrame) = (lastFrame, frame);
        }
        if (!isNextPrepared)
            GraphicsDevice.Current.CopyTarget(scenery.Target, frame.Target, withDepth: true);
        isNextPrepared = false;
        Engine.Draw.Target(frame);
        Cast(camera, matrix, SceneShare.Moving);

        // Who reads what was just drawn has to wait for the processor's other cores. So figures may have the shadows of the
        // frame before, as long as the map is the same: that saves a sixth of a frame, and nobody sees it.
        Apply(matrix, isNew ? frame : lastFrame ?? frame);
    }

    /// <summary>Copying waits until everything is drawn, so it is done when a picture is finished, and not when the next one begins.</summary>
    public void PrepareNext()
    {
        if (lastFrame == null || isNextPrepared)
            return;

        GraphicsDevice.Current.CopyTarget(scenery!.Target, lastFrame.Target, withDepth: true);
        isNextPrepared = true;
    }

    /// <summary>The map of this picture, with the shadows of what moves or without them.</summary>
    public void Show(bool ofMoving)
    {
        if ((ofMoving && Quality.Current.MovingShadows ? frame : scenery) is { } map)
            Shader.Globals.Set(MapId, map.Depth);
    }

    private static void Apply(in Matrix4x4 matrix, RenderTexture map)
    {
        Shader.Globals.Set(MatrixId, matrix);
        Shader.Globals.Set(MapId, map.Depth);
    }

    /// <summary>For pictures in which no sun throws shadows: every place counts as outside of the map.</summary>
    public static void Leave()
    {
        Shader.Globals.Set(MatrixId, Matrix4x4.CreateTranslation(4, 4, 4));
        Shader.Globals.Set(MapId, Texture.White);
    }

    /// <summary>Puts the map around the ground ahead of the camera, as the sun sees it.</summary>
    private static (Matrix4x4 Matrix, Vector3 Middle) Aim(Transform camera, Vector3 towardsSun)
    {
        var facing = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Rotations.Look(-towardsSun)));
        var ahead = Vector.Normalized(camera.Forward with { Y = 0 });
        var middle = Vector3.Transform(camera.Position with { Y = 0 } + ahead * Ahead, facing);
        // Its depths, too, hold for one middle only: compared with those of another, whole places would lie in the shadow.
        var snapped = new Vector3(MathF.Round(middle.X / Step), MathF.Round(middle.Y / Step), MathF.Round(middle.Z / Step)) * Step;
        var view = facing * Matrix4x4.CreateTranslation(-snapped.X, -snapped.Y, Depth / 2 - snapped.Z);
        return (view * Projections.Flat(Reach, Reach, 0, Depth), snapped);
    }

    private static void Cast(Camera camera, in Matrix4x4 matrix, SceneShare share)
    {
        List.Begin(matrix, Vector3.Zero, forShadow: true, share);
        SceneRenderer.Collect(camera, List);
        List.Draw();
        List.Clear();
    }
}
