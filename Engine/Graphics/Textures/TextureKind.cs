namespace Engine;

/// <summary>Textures in bundles: width, height, filter, wrap and packing, then the pixels from the lowest row up.</summary>
public sealed class TextureKind() : AssetKind(KindName, typeof(Texture))
{
    public const string KindName = "Texture";

    /// <summary>Width, height, filter and wrap.</summary>
    public override int HeadLength => 2 * sizeof(int) + 2;

    private enum Packing : byte
    {
        None,
        Blocks,
        BlocksWithAlpha,
    }

    /// <param name="pixels">Red, green, blue, alpha.</param>
    public static void Write(BinaryWriter to, int width, int height, Filter filter, Wrap wrap, ReadOnlySpan<byte> pixels)
    {
        WriteHead(to, width, height, filter, wrap, Packing.None);
        to.Write(pixels);
    }

    /// <summary>Packs it with <see cref="PictureBlocks"/>.</summary>
    public static void WritePainted(BinaryWriter to, Picture picture, Filter filter, Wrap wrap)
    {
        var withAlpha = HasAlpha(picture.Pixels);
        WriteHead(to, picture.Width, picture.Height, filter, wrap, withAlpha ? Packing.BlocksWithAlpha : Packing.Blocks);
        to.Write(PictureBlocks.Pack(picture.Pixels, picture.Width, picture.Height, withAlpha));
    }

    /// <summary>Where nobody sees a picture nothing is unpacked: that would take a third of the time of all tests.</summary>
    public override object? Prepare(AssetReader reader) => GraphicsDevice.Current.Draws ? ReadData(reader) : null;

    public override Texture Read(AssetReader reader, object? prepared) =>
        new(reader.ReadInt32(), reader.ReadInt32(), (Filter)reader.ReadByte(), (Wrap)reader.ReadByte(), Unpacked((Task<object?>)prepared!));

    /// <summary>The same for textures that lie inside of other assets.</summary>
    internal static TextureData ReadData(BinaryReader reader)
    {
        int width = reader.ReadInt32(), height = reader.ReadInt32();
        var (filter, wrap) = ((Filter)reader.ReadByte(), (Wrap)reader.ReadByte());
        var packing = (Packing)reader.ReadByte();
        var withAlpha = packing == Packing.BlocksWithAlpha;
        var length = width * height * 4;
        var pixels = new PixelMemory(filter == Filter.Mipmaps ? SmallerCopies.LengthWith(width, height) : length);
        if (packing == Packing.None)
            reader.BaseStream.ReadExactly(pixels.GetSpan()[..length]);
        else
            PictureBlocks.Unpack(reader.ReadBytes(PictureBlocks.LengthOf(width, height, withAlpha)), pixels.Memory, width, height, withAlpha);
        if (filter == Filter.Mipmaps)
            SmallerCopies.Fill(pixels.Memory, width, height);
        return new TextureData(width, height, pixels, filter, wrap);
    }

    private static async Task<TextureData?> Unpacked(Task<object?> preparation) => (TextureData?)await preparation.ConfigureAwait(false);

    private static void WriteHead(BinaryWriter to, int width, int height, Filter filter, Wrap wrap, Packing packing)
    {
        to.Write(width);
        to.Write(height);
        to.Write((byte)filter);
        to.Write((byte)wrap);
        to.Write((byte)packing);
    }

    private static bool HasAlpha(ReadOnlySpan<byte> pixels)
    {
        for (var i = 3; i < pixels.Length; i += 4)
            if (pixels[i] != 255)
                return true;
        return false;
    }
}

/// <summary>A texture on its way to the graphics card, which it takes once.</summary>
internal sealed record TextureData(int Width, int Height, PixelMemory Pixels, Filter Filter, Wrap Wrap)
{
    public Texture Upload() => new(Width, Height, Filter, Wrap, Task.FromResult<TextureData?>(this));
}
