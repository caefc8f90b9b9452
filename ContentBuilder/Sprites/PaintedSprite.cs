/*
 * Carries a painted picture through the build cache, as bytes that Write lays down and Read takes
 * up in the same order. The name is not among them; it comes from the asset.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>A painted picture that waits for its place in an atlas.</summary>
internal sealed record PaintedSprite(string Name, string[] OtherNames, int Width, int Height, float Density, Vector4 Border, float Overhang, ReadOnlyMemory<byte> Pixels)
{
    /// <summary>Never lies in a bundle, only in the cache of the build.</summary>
    public const string KindName = "PaintedSprite";

    public void Write(BinaryWriter to)
    {
        to.Write(OtherNames.Length);
        foreach (var name in OtherNames)
            to.Write(name);
        to.Write(Width);
        to.Write(Height);
        // Texture and place stay empty until the atlas is packed; Read takes only density, border
        // and overhang from this record.
        new SpriteRecord("", default, Density, Border, Overhang).Write(to);
        to.Write(Pixels.Span);
    }

    public static PaintedSprite Read(BuiltAsset asset)
    {
        using var from = new BinaryReader(new MemoryStream(asset.Bytes));
        var names = new string[from.ReadInt32()];
        for (var i = 0; i < names.Length; i++)
            names[i] = from.ReadString();
        int width = from.ReadInt32(), height = from.ReadInt32();
        var record = SpriteRecord.Read(from);
        // The pixels have no length of their own: they are whatever follows the record, and share
        // the asset's array.
        return new PaintedSprite(asset.Name, names, width, height, record.Density, record.Border, record.Overhang, asset.Bytes.AsMemory((int)from.BaseStream.Position));
    }
}
