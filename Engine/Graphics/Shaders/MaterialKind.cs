/*
 * Stores a material as the name of its shader followed by two counted lists, values and textures,
 * and builds it again from them. Write and Read must keep the same order, as nothing in the data
 * marks where a part begins. Order and keywords are not stored, so a material that is read starts
 * with their defaults.
 */
using System.Numerics;

namespace Engine;

/// <summary>Materials in bundles: the name of their shader, colours and numbers, and the names of their textures.</summary>
public sealed class MaterialKind() : AssetKind(KindName, typeof(Material))
{
    public const string KindName = "Material";

    public static void Write(BinaryWriter to, string shader, IReadOnlyDictionary<string, Vector4> values, IReadOnlyDictionary<string, string> textures)
    {
        to.Write(shader);
        // The count is one byte, so there is room for 255 entries at most; the same holds for the
        // textures.
        to.Write((byte)values.Count);
        foreach (var (name, value) in values)
        {
            to.Write(name);
            for (var part = 0; part < 4; part++)
                to.Write(value[part]);
        }
        to.Write((byte)textures.Count);
        foreach (var (name, texture) in textures)
        {
            to.Write(name);
            to.Write(texture);
        }
    }

    public override Asset Read(AssetReader reader, object? prepared)
    {
        var shader = reader.ReadString();
        // An unknown shader ends the reading with an exception. The asset's name replaces the
        // shader's, which the constructor had set.
        var material = new Material(Shader.Find(shader) ?? throw new InvalidDataException($"there is no shader '{shader}'")) { Name = reader.Name };
        // Names are stored because Shader.Id numbers them in the order they are first asked for,
        // which can differ between runs.
        for (var left = reader.ReadByte(); left > 0; left--)
            material.SetVector(Shader.Id(reader.ReadString()), new Vector4(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()));
        for (var left = reader.ReadByte(); left > 0; left--)
            material.SetTexture(Shader.Id(reader.ReadString()), reader.Part<Texture>(reader.ReadString()));
        return material;
    }
}
