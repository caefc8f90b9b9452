/*
 * Writes the byte stream that PlaceData.Read takes apart. Nothing checks the order of calls, so
 * the caller keeps it: Write, WritePainting for the ground, WriteLight, WritePainting for the
 * panorama, WriteMesh for each mesh, then WriteEnd once. Put writes bare values and PutAll sets
 * their count in front.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Writes a place in the order in which it is read: the head, three pictures, meshes, the end.</summary>
public sealed class PlaceWriter(BinaryWriter to)
{
    public void Write(Atmosphere air, float skyBrightness, IReadOnlyList<float> spots, Vector3 eye, Vector3 lookAt, float fieldOfView)
    {
        Put([air.TowardsSun, air.PaintedSun, air.Sun, air.Sky, air.Bounce, air.Fog, air.SunnyFog]);
        Put([air.FogStart, air.FogEnd, air.FogCover, air.FogHeight, air.Exposure, air.Bloom, air.BloomThreshold]);
        Put([air.ShadowTint, air.LightTint]);
        // The sky's brightness is no part of the atmosphere, but the reader takes it right after
        // the vignette.
        Put([air.Contrast, air.Saturation, air.Vignette, skyBrightness]);
        PutAll([.. spots]);
        Put([eye, lookAt]);
        to.Write(fieldOfView);
    }

    public void WritePainting(Picture picture, Filter filter) => TextureKind.WritePainted(to, picture, filter, Wrap.Clamp);

    /// <param name="area">The ground that it covers.</param>
    public void WriteLight(Picture picture, Vector4 area)
    {
        TextureKind.Write(to, picture.Width, picture.Height, Filter.Linear, Wrap.Clamp, picture.Pixels);
        Put([area]);
    }

    /// <summary>Vertices lie as in <see cref="Place.Layout"/>, their position first.</summary>
    public void WriteMesh<TVertex>((TVertex[] Vertices, int[] Indices) mesh, PlacePart part, string surface) where TVertex : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes(mesh.Vertices.AsSpan());
        // The bounds grow from the first vertex, not from zero, which would pull the origin into
        // them. A mesh therefore needs at least one vertex.
        var first = MemoryMarshal.Read<Vector3>(bytes);
        var bounds = new Bounds(first, first);
        // Steps from position to position, so the size of TVertex has to equal the layout's
        // stride.
        for (var at = 0; at < bytes.Length; at += Place.Layout.Stride)
            bounds = bounds.Including(MemoryMarshal.Read<Vector3>(bytes[at..]));
        to.Write(true);
        to.Write((byte)part);
        to.Write(surface);
        Put([bounds]);
        // The count is in bytes here, because the reader takes the vertices as a byte array.
        to.Write(bytes.Length);
        to.Write(bytes);
        PutAll(mesh.Indices);
    }

    public void WriteEnd(Halo[] halos, IReadOnlyList<(string Effect, Vector3 At)> air)
    {
        // Takes the place of the true before a mesh and so ends the reader's loop.
        to.Write(false);
        PutAll(halos);
        to.Write(air.Count);
        foreach (var (effect, at) in air)
        {
            to.Write(effect);
            Put([at]);
        }
    }

    /// <summary>
    /// Writes no count, so it suits only values whose number the reader knows.
    /// </summary>
    private void Put<T>(ReadOnlySpan<T> values) where T : unmanaged => to.Write(MemoryMarshal.AsBytes(values));

    private void PutAll<T>(T[] values) where T : unmanaged
    {
        to.Write(values.Length);
        Put<T>(values);
    }
}
