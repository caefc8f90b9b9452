using System.Numerics;
using VornEngine;

namespace Engine;

/// <summary>
/// Draws the graphics on its object and below it. The topmost canvas covers the screen, where a unit of its parent's
/// space is a pixel; those below it may have an order of their own. Disabling it hides everything below and leaves the
/// objects awake.
/// </summary>
[Needs(typeof(RectTransform))]
public sealed class Canvas : Component
{
    private Camera? camera;
    private bool inWorld, ownOrder;
    private int order;
    private (Vector2 Pixels, float Scale) fitted;

    static Canvas() => StaticState.OnRestart(BeforeRender.RemoveAll);

    /// <summary>Raised once a frame when all places are known and before meshes are built.</summary>
    public static Signal BeforeRender { get; } = new();

    /// <summary>It covers this camera's picture and is drawn right after it; without one it covers the screen, over all cameras.</summary>
    [Authored]
    public Camera? Camera
    {
        get => camera;
        set
        {
            camera = value;
            Canvases.MarkChanged();
        }
    }

    /// <summary>It stands in the world, where its transform puts it. Cameras draw it over all else that they see.</summary>
    [Authored]
    public bool InWorld
    {
        get => inWorld;
        set => Change(ref inWorld, value);
    }

    /// <summary>Below another canvas: it is drawn by its own <see cref="Order"/> and not where it stands.</summary>
    [Authored]
    public bool OwnOrder
    {
        get => ownOrder;
        set => Change(ref ownOrder, value);
    }

    /// <summary>Canvases of a higher order are drawn later and take the pointer first.</summary>
    [Authored]
    public int Order
    {
        get => order;
        set => Change(ref order, value);
    }

    public bool IsRoot => Above == null;

    public Canvas Root => Above?.Root ?? this;

    /// <summary>Neither it nor a canvas above it is switched off.</summary>
    internal bool IsShown => Enabled && Above?.IsShown != false;

    /// <summary>The moment in which it was last switched on.</summary>
    internal float ShownAt { get; private set; }

    /// <summary>Pixels for each unit.</summary>
    public float ScaleFactor => Root.Transform.LocalScale.X;

    /// <summary>The area in pixels.</summary>
    public Rect PixelRect => ((RectTransform)Transform).WorldArea;

    /// <summary>What it may draw on, in pixels.</summary>
    internal Rect Surface => new(0, 0, fitted.Pixels.X, fitted.Pixels.Y);

    internal CanvasTree Tree => field ??= new CanvasTree(this);

    private Canvas? Above => Transform.Parent?.Object.GetInParents<Canvas>();

    /// <summary>Lays the topmost canvas over the screen or over its camera's picture.</summary>
    internal void FitScreen()
    {
        if (inWorld || !IsRoot)
            return;

        var pixels = camera.Exists() ? new Vector2(camera.PixelWidth, camera.PixelHeight) : new Vector2(Screen.Width, Screen.Height);
        if (pixels.X <= 0 || pixels.Y <= 0)
            return;

        var scale = Object.Get<CanvasScaler>() is { Enabled: true } scaler ? scaler.ScaleFor(pixels) : CanvasScaler.StandardScaleFor(pixels);
        if (fitted == (pixels, scale))
            return;

        fitted = (pixels, scale);
        var rect = (RectTransform)Transform;
        rect.LocalScale = new Vector3(scale);
        rect.Pivot = new Vector2(0.5f);
        rect.SetSize(Axis.Horizontal, pixels.X / scale);
        rect.SetSize(Axis.Vertical, pixels.Y / scale);
        rect.Position = new Vector3(pixels / 2, 0);
    }

    protected internal override void OnEnable()
    {
        (fitted, ShownAt) = (default, Time.UnscaledNow);
        FitScreen();
        Canvases.Add(this);
    }

    protected internal override void OnDisable() => Canvases.Remove(this);

    private static void Change<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;

        field = value;
        Canvases.MarkChanged();
    }
}
