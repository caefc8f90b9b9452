namespace Engine;

/// <summary>The textures on the graphics card, and which of them its units hold.</summary>
internal sealed unsafe class GlTextures
{
    private const int MostUnits = 16;

    /// <summary>Textures are made and changed here: a program may hold others ready in its own units.</summary>
    private const int UnitForChanges = MostUnits - 1;

    /// <summary>Pixels from which on a picture is worth keeping.</summary>
    private const int LargePicture = 2_000_000;

    private readonly Dictionary<int, TextureInfo> textures = [];
    private readonly int[] boundTextures = new int[MostUnits];

    /// <summary>
    /// Large pictures that were destroyed, such as the ground of the place before: one of each size, of which fights have one
    /// and menus another. Filling it again takes 3 ms, and making a new one 50.
    /// </summary>
    private readonly Dictionary<(int Width, int Height), int> spares = [];

    private int activeUnit;

    public int Create(int width, int height, PixelFormat format, Filter filter, Wrap wrap, ReadOnlySpan<byte> pixels)
    {
        var hasCopies = format == PixelFormat.Rgba8 && pixels.Length > width * height * 4;
        var size = hasCopies ? (width, height) : default;
        var isRefilled = spares.Remove(size, out var texture);
        texture = isRefilled ? Enter(texture, format, filter, size) : Add(format, filter, size);
        if (hasCopies && !isRefilled)
        {
            // Told only afterwards, the driver would lay out everything twice: that took two fifths of the time.
            Gl.TexParameter(Gl.Texture2D, Gl.LastCopy, (int)Math.Log2(Math.Max(width, height)));
            Gl.TexParameter(Gl.Texture2D, Gl.ReduceFilter, Gl.LinearOfNearestCopy);
        }
        Fill(pixels, width, height, format, hasCopies, isRefilled);
        SetSampling(texture, filter, wrap, hasCopies);
        return texture;
    }

    /// <summary>A texture that a target writes its depths and its stencil into.</summary>
    public int CreateForDepths(int width, int height)
    {
        var texture = Add(PixelFormat.None, Filter.Point);
        Gl.TexImage(Gl.Texture2D, 0, Gl.Depth24Stencil8, width, height, 0, Gl.DepthStencil, Gl.UnsignedInt24And8, null);
        SetSampling(texture, Filter.Point, Wrap.Clamp);
        return texture;
    }

    public void Update(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        var info = textures[texture];
        BindForChanges(texture);
        var (_, layout, type) = Formats(info.Format);
        fixed (byte* data = pixels)
            Gl.TexSubImage(Gl.Texture2D, 0, x, y, width, height, layout, type, data);
        if (info.Filter == Filter.Mipmaps)
            Gl.GenerateMipmap(Gl.Texture2D);
    }

    public void SetSampling(int texture, Filter filter, Wrap wrap, bool hasCopies = false)
    {
        textures[texture] = textures[texture] with { Filter = filter };
        BindForChanges(texture);
        if (filter == Filter.Mipmaps && !hasCopies)
            Gl.GenerateMipmap(Gl.Texture2D);
        Gl.TexParameter(Gl.Texture2D, Gl.MagnifyFilter, filter == Filter.Point ? Gl.Nearest : Gl.Linear);
        // Mixing two of the smaller copies reads twice as much and shows no gain.
        Gl.TexParameter(Gl.Texture2D, Gl.ReduceFilter, filter switch { Filter.Point => Gl.Nearest, Filter.Linear => Gl.Linear, _ => Gl.LinearOfNearestCopy });
        Gl.TexParameter(Gl.Texture2D, Gl.WrapX, wrap == Wrap.Repeat ? Gl.Repeat : Gl.ClampToEdge);
        Gl.TexParameter(Gl.Texture2D, Gl.WrapY, wrap == Wrap.Repeat ? Gl.Repeat : Gl.ClampToEdge);
    }

    public void Destroy(int texture)
    {
        if (!textures.Remove(texture, out var info))
            throw new InvalidOperationException($"no texture has the handle {texture}: it was destroyed before");

        for (var unit = 0; unit < boundTextures.Length; unit++)
            if (boundTextures[unit] == texture)
                boundTextures[unit] = 0;
        if (info.SizeWithCopies.Width * info.SizeWithCopies.Height >= LargePicture && spares.TryAdd(info.SizeWithCopies, texture))
            return;

        var id = (uint)texture;
        Gl.DeleteTextures(1, &id);
    }

    /// <summary>Lets programs read the texture from this unit.</summary>
    public void Bind(int unit, int texture)
    {
        if (boundTextures[unit] == texture)
            return;

        Activate(unit);
        boundTextures[unit] = texture;
        Gl.BindTexture(Gl.Texture2D, (uint)texture);
    }

    /// <summary>Forgets what the units hold.</summary>
    public void Reset()
    {
        Array.Clear(boundTextures);
        activeUnit = -1;
        Activate(0);
    }

    public static (int Inside, int Layout, int Type) Formats(PixelFormat format) => format switch
    {
        PixelFormat.Grey8 => (Gl.R8, Gl.Red, Gl.UnsignedByte),
        PixelFormat.Rgba16F => (Gl.Rgba16F, Gl.Rgba, Gl.HalfFloat),
        _ => (Gl.Rgba8, Gl.Rgba, Gl.UnsignedByte),
    };

    private static void Fill(ReadOnlySpan<byte> pixels, int width, int height, PixelFormat format, bool hasCopies, bool isRefilled)
    {
        var (inside, layout, type) = Formats(format);
        fixed (byte* data = pixels)
        {
            var from = data;
            for (var level = 0; ; level++)
            {
                if (isRefilled)
                    Gl.TexSubImage(Gl.Texture2D, level, 0, 0, width, height, layout, type, from);
                else
                    Gl.TexImage(Gl.Texture2D, level, inside, width, height, 0, layout, type, from);
                if (!hasCopies || width == 1 && height == 1)
                    break;

                from += width * height * 4;
                (width, height) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
            }
        }
    }

    /// <summary>The new texture is bound and has no pixels yet.</summary>
    private int Add(PixelFormat format, Filter filter, (int Width, int Height) sizeWithCopies = default)
    {
        uint id;
        Gl.GenTextures(1, &id);
        return Enter((int)id, format, filter, sizeWithCopies);
    }

    private int Enter(int texture, PixelFormat format, Filter filter, (int Width, int Height) sizeWithCopies)
    {
        textures.Add(texture, new TextureInfo(format, filter, sizeWithCopies));
        BindForChanges(texture);
        return texture;
    }

    private void BindForChanges(int texture)
    {
        Activate(UnitForChanges);
        Bind(UnitForChanges, texture);
    }

    private void Activate(int unit)
    {
        if (activeUnit == unit)
            return;

        activeUnit = unit;
        Gl.ActiveTexture(Gl.FirstTextureUnit + unit);
    }

    /// <param name="SizeWithCopies">Zero for textures that came without smaller copies.</param>
    private readonly record struct TextureInfo(PixelFormat Format, Filter Filter, (int Width, int Height) SizeWithCopies);
}
