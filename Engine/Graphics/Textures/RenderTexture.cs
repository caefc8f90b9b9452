using VornEngine;

namespace Engine;

/// <summary>A picture to draw into. Taken from a pool, so that a size that is asked for every frame costs nothing.</summary>
public sealed class RenderTexture : Texture
{
    private static readonly List<RenderTexture> Free = [];

    private bool isTaken;

    /// <summary>Since the last <see cref="ReleaseOld"/>.</summary>
    private bool wasTaken = true;

    static RenderTexture() => StaticState.OnRestart(Free.Clear);

    private RenderTexture(int width, int height, PixelFormat format, int depthBits, int samples) : base(width, height, Filter.Linear, Wrap.Clamp)
    {
        Format = format;
        DepthBits = depthBits;
        Samples = samples;
        var target = GraphicsDevice.Current.CreateTarget(width, height, format, depthBits, samples, out var textures);
        Target = target;
        Own(textures.Color, device => device.DestroyTarget(target));
        if (textures.Depth != 0)
            Depth = new DepthTexture(width, height, textures.Depth);
    }

    public PixelFormat Format { get; }
    public int DepthBits { get; }
    public int Samples { get; }

    /// <summary>The number by which the device knows it as a target; 0 once it is destroyed.</summary>
    public int Target { get; private set; }

    /// <summary>The depths as a picture; null without depths.</summary>
    public Texture? Depth { get; private set; }

    /// <summary>Its old contents are undefined: clear it or cover it. Hand it back with <see cref="Release"/>, exactly once.</summary>
    public static RenderTexture Take(int width, int height, int depthBits = 0, int samples = 1, PixelFormat format = PixelFormat.Rgba8)
    {
        width = Math.Max(width, 1);
        height = Math.Max(height, 1);
        for (var i = Free.Count - 1; i >= 0; i--)
        {
            var free = Free[i];
            if (free.Width != width || free.Height != height || free.DepthBits != depthBits || free.Samples != samples || free.Format != format)
                continue;

            Free.RemoveAt(i);
            free.isTaken = free.wasTaken = true;
            return free;
        }
        return new RenderTexture(width, height, format, depthBits, samples) { isTaken = true };
    }

    /// <summary>Destroys the pictures that nobody uses, for instance after the window has changed its size.</summary>
    public static void ReleaseUnused()
    {
        while (Free.Count > 0)
            Free[^1].Leave();
    }

    /// <summary>Destroys those that nobody has taken since the last call. The next place needs what the last one has used.</summary>
    internal static void ReleaseOld()
    {
        foreach (var free in Free.ToArray())
        {
            if (!free.wasTaken)
                free.Leave();
            free.wasTaken = false;
        }
    }

    public void Release()
    {
        if (!isTaken)
            throw new InvalidOperationException("this render texture was released before");

        isTaken = false;
        Free.Add(this);
    }

    /// <summary>Each shows what the other one did, and nothing is copied. Both are of one size and kind.</summary>
    internal void Swap(RenderTexture other)
    {
        base.Swap(other);
        (Target, Depth, other.Target, other.Depth) = (other.Target, other.Depth, Target, Depth);
    }

    /// <summary>Whoever destroys it need not release it.</summary>
    protected internal override void OnDisable()
    {
        base.OnDisable();
        Depth?.Leave();
        isTaken = false;
        Target = 0;
        Free.Remove(this);
    }

    /// <summary>Lives and dies with its target.</summary>
    private sealed class DepthTexture : Texture
    {
        public DepthTexture(int width, int height, int handle) : base(width, height, Filter.Point, Wrap.Clamp) => Own(handle, _ => { });
    }
}
