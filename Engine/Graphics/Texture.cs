using System.Runtime.InteropServices;
using VornEngine;

namespace Engine;

/// <summary>A picture on the graphics card. Its colours are multiplied with their alpha already.</summary>
public class Texture : Asset
{
    private static Texture? white;

    private CardMemory? memory;
    private Filter filter;
    private Wrap wrap;

    static Texture() => StaticState.OnRestart(() => white = null);

    /// <summary>Pixels come from the lowest row up. None leaves the texture empty until <see cref="Update"/>.</summary>
    public Texture(int width, int height, ReadOnlySpan<byte> pixels = default, PixelFormat format = PixelFormat.Rgba8, Filter filter = Filter.Linear, Wrap wrap = Wrap.Clamp)
        : this(width, height, filter, wrap)
    {
        var handle = GraphicsDevice.Current.CreateTexture(width, height, format, filter, wrap, pixels);
        Own(handle, device => device.DestroyTexture(handle));
    }

    private protected Texture(int width, int height, Filter filter, Wrap wrap)
    {
        Width = width;
        Height = height;
        this.filter = filter;
        this.wrap = wrap;
    }

    /// <summary>One white pixel: what a material shows where it has no texture.</summary>
    public static Texture White => white ??= new Texture(1, 1, [255, 255, 255, 255]);

    public int Width { get; }
    public int Height { get; }

    /// <summary>The number by which the device knows it; 0 once it is released.</summary>
    public int Handle { get; private set; }

    public Filter Filter
    {
        get => filter;
        set => SetSampling(filter = value, wrap);
    }

    public Wrap Wrap
    {
        get => wrap;
        set => SetSampling(filter, wrap = value);
    }

    /// <summary>What the screen shows, for the end of a frame. The caller destroys it.</summary>
    public static Texture FromScreen()
    {
        var device = GraphicsDevice.Current;
        return new Texture(device.ScreenWidth, device.ScreenHeight, device.ReadPixels(0, 0, 0, device.ScreenWidth, device.ScreenHeight));
    }

    public void Update(int x, int y, int width, int height, ReadOnlySpan<byte> pixels) =>
        GraphicsDevice.Current.UpdateTexture(Handle, x, y, width, height, pixels);

    public void Update<T>(int x, int y, int width, int height, ReadOnlySpan<T> pixels) where T : unmanaged =>
        Update(x, y, width, height, MemoryMarshal.AsBytes(pixels));

    protected internal override void OnDisable()
    {
        memory?.Dispose();
        memory = null;
        Handle = 0;
    }

    private protected void Own(int handle, Action<IGraphicsDevice> destroy) => (Handle, memory) = (handle, new CardMemory(destroy));

    private void SetSampling(Filter filter, Wrap wrap) => GraphicsDevice.Current.SetSampling(Handle, filter, wrap);
}
