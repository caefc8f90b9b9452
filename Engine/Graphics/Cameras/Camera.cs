using System.Numerics;
using VornEngine;

namespace Engine;

/// <summary>Looks along the forward axis of its transform. Cameras draw in the order of their depth, each over the ones before.</summary>
public sealed class Camera : Component
{
    private static readonly List<Camera> Live = [];
    private static readonly List<Camera> Due = [];

    private readonly List<ICameraHook> hooks = [];
    private bool isRendering;
    private float aspect;
    private int depth;

    static Camera() => StaticState.OnRestart(() =>
    {
        Live.Clear();
        Due.Clear();
        Rendering = null;
    });

    /// <summary>The camera that is drawing right now.</summary>
    public static Camera? Rendering { get; private set; }

    /// <summary>From the first that draws to the last.</summary>
    public static IReadOnlyList<Camera> All => Live;

    /// <summary>The one whose picture lies on top of the screen.</summary>
    internal static Camera? Main => Live.FindLast(camera => camera.Target == null);

    /// <summary>In degrees, from the lower to the upper edge.</summary>
    [Authored]
    public float FieldOfView { get; set; } = 36;

    [Authored]
    public float Near { get; set; } = 0.5f;

    [Authored]
    public float Far { get; set; } = 160;

    [Authored]
    public bool Orthographic { get; set; }

    /// <summary>Half the height of what an orthographic camera shows.</summary>
    [Authored]
    public float OrthographicSize { get; set; } = 5;

    /// <summary>A greater one draws later.</summary>
    [Authored]
    public int Depth
    {
        get => depth;
        set
        {
            depth = value;
            if (Live.Remove(this))
                Insert();
        }
    }

    /// <summary>What it shows.</summary>
    [Authored]
    public LayerMask Layers { get; set; } = LayerMask.All;

    /// <summary>
    /// For a scene that lies over others: it shows nothing of them, and cameras that draw to the screen before it rest.
    /// What survives scene loads is seen everywhere.
    /// </summary>
    [Authored]
    public bool OwnScene { get; set; }

    /// <summary>Covers what was drawn before. With a clear one the picture is laid over it; a target begins transparent.</summary>
    [Authored]
    public Color Background { get; set; } = Color.Black;

    /// <summary>None is the screen.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>Width by height of the picture; it follows the target until it is set.</summary>
    public float Aspect
    {
        get => aspect > 0 ? aspect : (float)PixelWidth / PixelHeight;
        set => aspect = value;
    }

    public int PixelWidth => Math.Max(Target?.Width ?? GraphicsDevice.Current.ScreenWidth, 1);
    public int PixelHeight => Math.Max(Target?.Height ?? GraphicsDevice.Current.ScreenHeight, 1);

    /// <summary>From the world into the camera's own space: x right, y up, z ahead.</summary>
    public Matrix4x4 View
    {
        get
        {
            var at = Transform.Position;
            return Matrix4x4.CreateTranslation(-at) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Transform.Rotation));
        }
    }

    /// <summary>From the camera's space into the picture, whose corners lie at -1 and 1, with depths from -1 to 1.</summary>
    public Matrix4x4 Projection => Orthographic
        ? Projections.Flat(OrthographicSize * Aspect, OrthographicSize, Near, Far)
        : Projections.Perspective(FieldOfView, Aspect, Near, Far);

    internal static void RenderAll()
    {
        // Without a camera nobody else covers what the last frame has left.
        if (Main == null)
        {
            Draw.Target(null);
            Draw.Clear(depth: true, Color.Black);
        }
        VisibilityGroup.StepAll();
        // Hooks may switch cameras on and off.
        Due.Clear();
        Due.AddRange(Live);
        var covering = Due.FindLastIndex(static camera => camera is { OwnScene: true, Target: null });
        for (var i = 0; i < Due.Count; i++)
            if (Due[i].IsActiveAndEnabled && (i >= covering || Due[i].Target != null))
                Due[i].Render();
    }

    internal bool Shows(SceneObject thing) => Layers.Has(thing.Layer) && ShowsScene(thing.Scene);

    internal bool ShowsScene(Scene scene) => !OwnScene || scene == Object.Scene || scene == Scenes.Kept;

    /// <summary>Draws one picture now, with the hooks on this camera's object around it. A camera that is switched off can do it too.</summary>
    public void Render()
    {
        if (isRendering)
            throw new InvalidOperationException($"{this} is drawing already: its hooks cannot ask it for another picture");

        var outer = Rendering;
        Rendering = this;
        isRendering = true;
        Object.GetAll(hooks);
        hooks.RemoveAll(static hook => hook is Component { IsActiveAndEnabled: false });
        foreach (var hook in hooks)
            Try(hook, static (hook, camera) => hook.BeforeRender(camera));
        if (GraphicsDevice.Current.Draws)
            Try(this, static (_, camera) => SceneRenderer.Draw(camera));
        foreach (var hook in hooks)
            Try(hook, static (hook, camera) => hook.AfterRender(camera));
        if (GraphicsDevice.Current.Draws)
            Try(this, static (_, camera) => Canvases.DrawFor(camera));
        isRendering = false;
        Rendering = outer;
        if (!IsActiveAndEnabled)
            SceneRenderer.Forget(this);
    }

    /// <summary>Pixels from the lower left corner; z is the distance ahead of the camera, negative behind it.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var at = WorldToViewport(point);
        return new Vector3(at.X * PixelWidth, at.Y * PixelHeight, at.Z);
    }

    /// <summary>From 0 at the lower left corner to 1 at the upper right one; z as in <see cref="WorldToScreen"/>.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var seen = Vector3.Transform(point, View);
        var at = Vector4.Transform(new Vector4(seen, 1), Projection);
        var w = MathF.Abs(at.W) < 1e-6f ? 1e-6f : at.W;
        return new Vector3(at.X / w * 0.5f + 0.5f, at.Y / w * 0.5f + 0.5f, seen.Z);
    }

    /// <summary>The line of sight through a pixel, from the near plane on.</summary>
    public Ray ScreenRay(Vector2 pixel)
    {
        var flat = new Vector2(pixel.X / PixelWidth * 2 - 1, pixel.Y / PixelHeight * 2 - 1);
        var size = Orthographic ? OrthographicSize : MathF.Tan(FieldOfView * MathF.PI / 360);
        var aside = new Vector3(flat.X * size * Aspect, flat.Y * size, 0);
        var transform = Transform;
        if (Orthographic)
            return new Ray(transform.Position + Vector3.Transform(aside + Vector3.UnitZ * Near, transform.Rotation), transform.Forward);

        var direction = Vector3.Transform(aside + Vector3.UnitZ, transform.Rotation);
        return new Ray(transform.Position + direction * Near, direction);
    }

    protected internal override void OnEnable()
    {
        Insert();
        Canvases.MarkChanged();
    }

    protected internal override void OnDisable()
    {
        Live.Remove(this);
        SceneRenderer.Forget(this);
        Canvases.MarkChanged();
    }

    private void Insert()
    {
        var place = Live.FindIndex(other => other.depth > depth);
        Live.Insert(place < 0 ? Live.Count : place, this);
    }

    /// <summary>A fault ends only its own part of the picture, so that every hook can put back what it has changed.</summary>
    private void Try<T>(T by, Action<T, Camera> part) where T : class
    {
        try
        {
            part(by, this);
        }
        catch (Exception fault)
        {
            EngineLog.Write(fault, by as EngineObject);
        }
    }
}
