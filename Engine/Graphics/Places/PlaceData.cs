/*
 * Reads a place from a binary stream, front to back, into plain data that a Place can be built
 * from. The stream holds no names or offsets, so the order of the reads is the format and has to
 * match what PlaceWriter writes. Read takes the head, the pictures, the meshes and the effects in
 * turn, and leaves fixed-size values to Take and counted arrays to TakeAll. Both copy raw bytes,
 * so the memory layout of the types they fill is part of the format too.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A place as it lies in a bundle.</summary>
internal sealed class PlaceData
{
    public required Atmosphere Atmosphere { get; init; }
    public required float SkyBrightness { get; init; }
    public required float[] Spots { get; init; }
    public required Vector3 Eye { get; init; }
    public required Vector3 LookAt { get; init; }
    public required float FieldOfView { get; init; }
    public required TextureData Ground { get; init; }
    public required TextureData GroundLight { get; init; }
    public required Vector4 GroundArea { get; init; }
    public required TextureData Panorama { get; init; }
    public required List<PlaceMesh> Meshes { get; init; }
    public required Halo[] Halos { get; init; }
    public required (string Effect, Vector3 At)[] Air { get; init; }

    public static PlaceData Read(BinaryReader from)
    {
        // Initializers run in the order written here, not in that of the declarations above, so
        // moving a line changes which bytes it gets.
        var data = new PlaceData
        {
            Atmosphere = TakeAtmosphere(from),
            SkyBrightness = from.ReadSingle(),
            Spots = TakeAll<float>(from),
            Eye = Take<Vector3>(from),
            LookAt = Take<Vector3>(from),
            FieldOfView = from.ReadSingle(),
            Ground = TextureKind.ReadData(from),
            GroundLight = TextureKind.ReadData(from),
            GroundArea = Take<Vector4>(from),
            Panorama = TextureKind.ReadData(from),
            Meshes = TakeMeshes(from),
            Halos = TakeAll<Halo>(from),
            Air = new (string, Vector3)[from.ReadInt32()],
        };
        // The entries hold strings of varying length, so TakeAll cannot copy them in one go; the
        // count was read last in the initializer.
        for (var i = 0; i < data.Air.Length; i++)
            data.Air[i] = (from.ReadString(), Take<Vector3>(from));
        return data;
    }

    /// <summary>
    /// Nine vectors and ten floats, 148 bytes in all, without a count ahead of them.
    /// </summary>
    private static Atmosphere TakeAtmosphere(BinaryReader from) => new()
    {
        TowardsSun = Take<Vector3>(from),
        PaintedSun = Take<Vector3>(from),
        Sun = Take<Vector3>(from),
        Sky = Take<Vector3>(from),
        Bounce = Take<Vector3>(from),
        Fog = Take<Vector3>(from),
        SunnyFog = Take<Vector3>(from),
        FogStart = from.ReadSingle(),
        FogEnd = from.ReadSingle(),
        FogCover = from.ReadSingle(),
        FogHeight = from.ReadSingle(),
        Exposure = from.ReadSingle(),
        Bloom = from.ReadSingle(),
        BloomThreshold = from.ReadSingle(),
        ShadowTint = Take<Vector3>(from),
        LightTint = Take<Vector3>(from),
        Contrast = from.ReadSingle(),
        Saturation = from.ReadSingle(),
        Vignette = from.ReadSingle(),
    };

    private static List<PlaceMesh> TakeMeshes(BinaryReader from)
    {
        var meshes = new List<PlaceMesh>();
        // A true stands before each mesh and a false after the last one, so the number of meshes
        // is not known ahead.
        while (from.ReadBoolean())
        {
            var mesh = new PlaceMesh((PlacePart)from.ReadByte(), from.ReadString(), Take<Bounds>(from), TakeAll<byte>(from), TakeAll<int>(from), []);
            // Only ground is cut into patches; other parts keep the empty array.
            meshes.Add(mesh.Part == PlacePart.Ground ? GroundPatch.Cut(mesh) : mesh);
        }
        return meshes;
    }

    private static T Take<T>(BinaryReader from) where T : unmanaged
    {
        T value = default;
        // Reading past the reader from its base stream works because BinaryReader does not read
        // ahead. A stream that ends too early throws instead of leaving half a value.
        from.BaseStream.ReadExactly(MemoryMarshal.AsBytes(new Span<T>(ref value)));
        return value;
    }

    private static T[] TakeAll<T>(BinaryReader from) where T : unmanaged
    {
        // The count is in elements, not bytes: three floats are stored as a 3 and then 12 bytes.
        var values = new T[from.ReadInt32()];
        from.BaseStream.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
        return values;
    }
}

internal sealed record PlaceMesh(PlacePart Part, string Surface, Bounds Bounds, byte[] Vertices, int[] Indices, GroundPatch[] Patches)
{
    public Mesh Upload() => new(Place.Layout, Vertices, Indices, Bounds);
}
