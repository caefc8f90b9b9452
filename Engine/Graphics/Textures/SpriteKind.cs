/*
 * Writes a sprite's measures and its texture's name to a bundle, and on loading joins them again
 * with the texture of that name.
 */
using System.Numerics;

namespace Engine;

/// <summary>A sprite as it lies in a bundle: its place in a texture of the same bundle, and its measures.</summary>
public sealed record SpriteRecord(string Texture, Rect Rect, float Density, Vector4 Border, float Overhang)
{
    public void Write(BinaryWriter to)
    {
        to.Write(Texture);
        // Ten bare floats with nothing to tell them apart: a change of number or order needs the
        // same in Read.
        foreach (var number in (ReadOnlySpan<float>)[Rect.X, Rect.Y, Rect.Width, Rect.Height, Density, Border.X, Border.Y, Border.Z, Border.W, Overhang])
            to.Write(number);
    }

    /// <summary>
    /// C# evaluates arguments from left to right, so their order here must match Write.
    /// </summary>
    public static SpriteRecord Read(BinaryReader from) => new(
        from.ReadString(),
        new Rect(from.ReadSingle(), from.ReadSingle(), from.ReadSingle(), from.ReadSingle()),
        from.ReadSingle(),
        new Vector4(from.ReadSingle(), from.ReadSingle(), from.ReadSingle(), from.ReadSingle()),
        from.ReadSingle());
}

public sealed class SpriteKind() : AssetKind(KindName, typeof(Sprite))
{
    public const string KindName = "Sprite";

    public override Asset Read(AssetReader reader, object? prepared)
    {
        var record = SpriteRecord.Read(reader);
        // The record holds no pivot, so it is set to the middle here.
        return new Sprite(reader.Name, reader.Part<Texture>(record.Texture), record.Rect, new Vector2(0.5f), record.Density, record.Border, record.Overhang);
    }
}
