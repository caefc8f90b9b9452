/*
 * Makes framebuffers whose pictures are textures, so that shaders can read what was drawn. A
 * target with several samples has two of them: its handle names the one that is drawn into, and
 * Resolved the one that holds the textures. ResolveDrawn copies from the first to the second when
 * Use turns to another target or ReadPixels is called, so the textures lag behind until then. It
 * goes by drawnTarget, which only Use sets, so drawing has to be directed through Use.
 */
namespace Engine;

/// <summary>The pictures on the graphics card that can be drawn into. 0 is the screen.</summary>
internal sealed unsafe class GlTargets(GlTextures textures)
{
    private readonly Dictionary<int, TargetInfo> targets = [];
    private int drawnTarget;

    public int Create(int width, int height, PixelFormat format, int depthBits, int samples, out TargetTextures made)
    {
        // The number of depth bits only decides whether there are depths at all: both paths below
        // store 24 bits with 8 of stencil.
        var info = new TargetInfo { Width = width, Height = height, HasColor = format != PixelFormat.None, HasDepth = depthBits > 0 };
        var target = AddFramebuffer();
        if (samples > 1)
        {
            // Several samples cannot be read as a texture: the picture is copied into one of a single sample.
            if (info.HasColor)
                info.ColorSamples = AttachSamples(samples, GlTextures.Formats(format).Inside, width, height, Gl.ColorAttachment);
            if (info.HasDepth)
                info.DepthSamples = AttachSamples(samples, Gl.Depth24Stencil8, width, height, Gl.DepthStencilAttachment);
            CheckComplete(width, height, samples);
            // This binds the second framebuffer, so the textures below are attached to it, while
            // target keeps the number of the first.
            info.Resolved = AddFramebuffer();
        }

        made = default;
        if (info.HasColor)
        {
            made = made with { Color = textures.Create(width, height, format, Filter.Linear, Wrap.Clamp, default) };
            AttachTexture(Gl.ColorAttachment, made.Color);
        }
        else
        {
            // 0 means no buffer. Some versions of OpenGL take a framebuffer without colors for
            // incomplete if it still names one to draw to or read from.
            Gl.DrawBuffer(0);
            Gl.ReadBuffer(0);
        }
        if (info.HasDepth)
        {
            made = made with { Depth = textures.CreateForDepths(width, height) };
            AttachTexture(Gl.DepthStencilAttachment, made.Depth);
        }
        CheckComplete(width, height, 1);
        info.Textures = made;
        targets.Add((int)target, info);
        return (int)target;
    }

    public void Copy(int from, int to, bool withDepth)
    {
        // The destination must be a target made by Create, as the screen has no entry and the
        // lookup would throw; the source may be 0. The destination also sets the size, so nothing
        // is scaled.
        var info = targets[to];
        // Depths alone would go through a shader in software. With the stencil beside them they are plainly copied, which saves a twelfth of a fight's work.
        var depths = withDepth && info.HasDepth ? Gl.DepthBufferBit | Gl.StencilBufferBit : 0;
        Copy((uint)from, (uint)to, info, (info.HasColor ? Gl.ColorBufferBit : 0) | depths);
    }

    public void Destroy(int target)
    {
        if (!targets.Remove(target, out var info))
            throw new InvalidOperationException($"no target has the handle {target}: it was destroyed before");

        if (info.Textures.Color != 0)
            textures.Destroy(info.Textures.Color);
        if (info.Textures.Depth != 0)
            textures.Destroy(info.Textures.Depth);
        // Resolved and the sample buffers are 0 in a target with a single sample. OpenGL ignores 0
        // when deleting, so no case is needed.
        uint id = (uint)target, resolved = info.Resolved, colors = info.ColorSamples, depths = info.DepthSamples;
        Gl.DeleteFramebuffers(1, &id);
        Gl.DeleteFramebuffers(1, &resolved);
        Gl.DeleteRenderbuffers(1, &colors);
        Gl.DeleteRenderbuffers(1, &depths);
    }

    public (int Width, int Height) SizeOf(int target) => (targets[target].Width, targets[target].Height);

    /// <summary>All that is drawn from now on goes there.</summary>
    public void Use(int target)
    {
        // This must run before drawnTarget changes, because it reads the target to copy from
        // there. Using the same target again copies nothing.
        if (target != drawnTarget)
            ResolveDrawn();
        drawnTarget = target;
        // Bound even if the target is the same, since Create, Copy and ReadPixels leave other
        // framebuffers bound.
        Gl.BindFramebuffer(Gl.Framebuffer, (uint)target);
    }

    public byte[] ReadPixels(int target, int x, int y, int width, int height)
    {
        ResolveDrawn();
        var pixels = new byte[width * height * 4];
        // OpenGL cannot read pixels straight from a framebuffer with several samples, so the
        // resolved one stands in for it.
        var from = target == 0 ? 0 : targets[target] is { Resolved: not 0 } info ? info.Resolved : (uint)target;
        Gl.BindFramebuffer(Gl.ReadFramebuffer, from);
        fixed (byte* data = pixels)
            Gl.ReadPixels(x, y, width, height, Gl.Rgba, Gl.UnsignedByte, data);
        return pixels;
    }

    /// <summary>Makes what was drawn with several samples readable.</summary>
    private void ResolveDrawn()
    {
        // The lookup may fail without harm: the screen has no entry, nor has a drawn target that
        // was destroyed since.
        if (!targets.TryGetValue(drawnTarget, out var info) || info.Resolved == 0)
            return;

        // The stencil is not copied, so only colors and depths can be read from the textures.
        Copy((uint)drawnTarget, info.Resolved, info, Gl.ColorBufferBit | (info.HasDepth ? Gl.DepthBufferBit : 0));
        // Copy has split reading and drawing between two framebuffers; this joins them again, so
        // that drawing can go on.
        Gl.BindFramebuffer(Gl.Framebuffer, (uint)drawnTarget);
    }

    private static void Copy(uint from, uint to, TargetInfo size, int buffers)
    {
        Gl.BindFramebuffer(Gl.ReadFramebuffer, from);
        Gl.BindFramebuffer(Gl.DrawFramebuffer, to);
        // The scissor would also cut the copy. It stays off afterwards, so drawing that wants it
        // must turn it on again.
        Gl.Disable(Gl.ScissorTest);
        // OpenGL allows depths and stencil to be copied only with Nearest.
        Gl.BlitFramebuffer(0, 0, size.Width, size.Height, 0, 0, size.Width, size.Height, buffers, Gl.Nearest);
    }

    /// <summary>What is attached from now on belongs to the new one.</summary>
    private static uint AddFramebuffer()
    {
        uint id;
        Gl.GenFramebuffers(1, &id);
        Gl.BindFramebuffer(Gl.Framebuffer, id);
        return id;
    }

    private static uint AttachSamples(int samples, int format, int width, int height, int attachment)
    {
        uint id;
        Gl.GenRenderbuffers(1, &id);
        Gl.BindRenderbuffer(Gl.Renderbuffer, id);
        Gl.RenderbufferStorage(Gl.Renderbuffer, samples, format, width, height);
        Gl.FramebufferRenderbuffer(Gl.Framebuffer, attachment, Gl.Renderbuffer, id);
        return id;
    }

    private static void AttachTexture(int attachment, int texture) =>
        Gl.FramebufferTexture(Gl.Framebuffer, attachment, Gl.Texture2D, (uint)texture, 0);

    private static void CheckComplete(int width, int height, int samples)
    {
        // Looks at the framebuffer bound at this moment, so it must run before the next is added.
        // A refusal is only logged, and Create still returns its handle.
        var status = Gl.CheckFramebufferStatus(Gl.Framebuffer);
        if (status != Gl.FramebufferComplete)
            EngineLog.Write(LogType.Error, $"the graphics card refuses a target of {width} x {height} pixels with {samples} samples (0x{status:x})");
    }

    private sealed class TargetInfo
    {
        public int Width;
        public int Height;
        public bool HasColor;
        public bool HasDepth;
        public TargetTextures Textures;

        /// <summary>With several samples: the framebuffer that <see cref="Textures"/> belong to. 0 without.</summary>
        public uint Resolved;
        public uint ColorSamples;
        public uint DepthSamples;
    }
}
