namespace Engine;

/// <summary>Textures in bundles: width, height, filter and wrap, then four bytes a pixel from the lowest row up.</summary>
public sealed class TextureKind() : AssetKind(KindName, typeof(Texture))
{
    public const string KindName = "Texture";

    public static void Write(BinaryWriter to, int width, int height, Filter filter, Wrap wrap, ReadOnlySpan<byte> pixels)
    {
        to.Write(width);
        to.Write(height);
        to.Write((byte)filter);
        to.Write((byte)wrap);
        to.Write(pixels);
    }

    public override EngineObject Read(AssetReader reader, object? prepared)
    {
        int width = reader.ReadInt32(), height = reader.ReadInt32();
        var (filter, wrap) = ((Filter)reader.ReadByte(), (Wrap)reader.ReadByte());
        return new Texture(width, height, reader.ReadBytes(width * height * 4), PixelFormat.Rgba8, filter, wrap) { Name = reader.Name };
    }
}
