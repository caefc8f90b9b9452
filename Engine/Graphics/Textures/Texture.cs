using System.Runtime.InteropServices;
using VornEngine;

namespace Engine;

/// <summary>A picture on the graphics card. Its colours are multiplied with their alpha already.</summary>
public class Texture : Asset
{
    private static Texture? white;

    private CardMemory? memory;
    private int handle;

    /// <summary>Pixels that are not on the graphics card yet.</summary>
    private Task<TextureData?>? arriving;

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

    /// <summary>It can be used at once: see <see cref="ArrivingTextures"/>.</summary>
    internal Texture(int width, int height, Filter filter, Wrap wrap, Task<TextureData?> pixels) : this(width, height, filter, wrap)
    {
        arriving = pixels;
        ArrivingTextures.Add(this);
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
    public int Handle
    {
        get
        {
            if (arriving != null)
                Arrive();
            return handle;
        }
    }

    internal bool IsUnpacked => arriving is { IsCompleted: true };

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
        if (arriving != null)
            ArrivingTextures.Remove(this);
        memory?.Dispose();
        (handle, memory, arriving) = (0, null, null);
    }

    /// <summary>Waits for the pixels and hands them to the graphics card. Where they are damaged the texture stays empty.</summary>
    internal void Arrive()
    {
        var pixels = arriving!;
        arriving = null;
        ArrivingTextures.Remove(this);
        PixelMemory? unpacked = null;
        try
        {
            unpacked = pixels.GetAwaiter().GetResult()?.Pixels;
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException)
        {
            EngineLog.Write(LogType.Error, $"the pixels of the texture {Name} cannot be read: {fault.Message}");
        }
        using (unpacked)
        {
            var made = GraphicsDevice.Current.CreateTexture(Width, Height, PixelFormat.Rgba8, filter, wrap, unpacked == null ? default : unpacked.GetSpan());
            Own(made, device => device.DestroyTexture(made));
        }
    }

    private protected void Own(int handle, Action<IGraphicsDevice> destroy) => (this.handle, memory) = (handle, new CardMemory(destroy));

    private protected void Swap(Texture other) => (handle, memory, other.handle, other.memory) = (other.handle, other.memory, handle, memory);

    private void SetSampling(Filter filter, Wrap wrap) => GraphicsDevice.Current.SetSampling(Handle, filter, wrap);
}
