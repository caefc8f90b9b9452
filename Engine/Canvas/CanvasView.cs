using System.Numerics;

namespace Engine;

/// <summary>What canvases are drawn onto: the screen, or the picture of a camera.</summary>
internal readonly struct CanvasView
{
    private readonly Camera? camera;

    public CanvasView(IGraphicsDevice device)
    {
        Surface = new Rect(0, 0, device.ScreenWidth, device.ScreenHeight);
        ToClip = Flat(Surface);
    }

    public CanvasView(Camera camera, bool inWorld)
    {
        this.camera = camera;
        Target = camera.Target;
        InWorld = inWorld;
        Surface = new Rect(0, 0, camera.PixelWidth, camera.PixelHeight);
        ToClip = inWorld ? camera.View * camera.Projection : Flat(Surface);
    }

    public RenderTexture? Target { get; }
    public Rect Surface { get; }
    public Matrix4x4 ToClip { get; }

    /// <summary>Places are those of the world and not pixels.</summary>
    public bool InWorld { get; }

    /// <summary>How large a unit of the world is shown at this place; 1 where units are pixels.</summary>
    public float PixelsPerUnitAt(Vector3 place)
    {
        if (!InWorld || camera == null)
            return 1;
        if (camera.Orthographic)
            return Surface.Height / 2 / camera.OrthographicSize;

        var depth = Math.Max(camera.Near, Vector3.Transform(place, camera.View).Z);
        return Surface.Height / 2 / (MathF.Tan(camera.FieldOfView * MathF.PI / 360) * depth);
    }

    private static Matrix4x4 Flat(Rect surface) => Matrix4x4.CreateOrthographicOffCenter(0, surface.Width, 0, surface.Height, -1, 1);
}
