using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The movement of a figure's bones as a row of poses at even distances in time. All clips of a figure have the same
/// bones in the same order, so that one can fade into another.
/// </summary>
public sealed class BoneTracks
{
    private const float TurnUnit = short.MaxValue;

    private readonly PackedTurn[] turns;
    private readonly Vector3[] places;
    private readonly float[] sizes;
    private readonly int lastFrame;

    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct PackedTurn(short X, short Y, short Z, short W)
    {
        public static PackedTurn Of(Quaternion q) => new(Pack(q.X), Pack(q.Y), Pack(q.Z), Pack(q.W));

        public Vector4 ToVector() => new(X, Y, Z, W);

        private static short Pack(float part) => (short)MathF.Round(Math.Clamp(part, -1, 1) * TurnUnit);
    }

    /// <param name="moving">Indices of the bones that also change their place.</param>
    /// <param name="swelling">Indices of the bones that also change their size.</param>
    /// <param name="poses">All bones of the first moment, then all of the next.</param>
    public BoneTracks(string[] bones, int[] moving, int[] swelling, ReadOnlySpan<BonePose> poses)
    {
        Bones = bones;
        Moving = moving;
        Swelling = swelling;
        // What never moves has no bones here, and one moment is all of it.
        var frames = bones.Length == 0 ? 1 : poses.Length / bones.Length;
        lastFrame = frames - 1;
        turns = new PackedTurn[poses.Length];
        for (var i = 0; i < poses.Length; i++)
            turns[i] = PackedTurn.Of(poses[i].Turn);
        places = new Vector3[frames * moving.Length];
        sizes = new float[frames * swelling.Length];
        for (var frame = 0; frame < frames; frame++)
        {
            for (var i = 0; i < moving.Length; i++)
                places[frame * moving.Length + i] = poses[frame * bones.Length + moving[i]].Place;
            for (var i = 0; i < swelling.Length; i++)
                sizes[frame * swelling.Length + i] = poses[frame * bones.Length + swelling[i]].Size;
        }
    }

    private BoneTracks(BinaryReader reader)
    {
        Bones = new string[reader.ReadByte()];
        for (var i = 0; i < Bones.Length; i++)
            Bones[i] = reader.ReadString();
        Moving = [.. reader.ReadBytes(reader.ReadByte())];
        Swelling = [.. reader.ReadBytes(reader.ReadByte())];
        lastFrame = reader.ReadUInt16() - 1;
        turns = ReadAll<PackedTurn>(reader, Bones.Length);
        places = ReadAll<Vector3>(reader, Moving.Length);
        sizes = ReadAll<float>(reader, Swelling.Length);
    }

    public string[] Bones { get; }
    public int[] Moving { get; }
    public int[] Swelling { get; }

    internal static BoneTracks Read(BinaryReader reader) => new(reader);

    internal void Write(BinaryWriter writer)
    {
        writer.Write((byte)Bones.Length);
        foreach (var bone in Bones)
            writer.Write(bone);
        writer.Write((byte)Moving.Length);
        writer.Write([.. Moving.Select(index => (byte)index)]);
        writer.Write((byte)Swelling.Length);
        writer.Write([.. Swelling.Select(index => (byte)index)]);
        writer.Write((ushort)(lastFrame + 1));
        writer.Write(MemoryMarshal.AsBytes<PackedTurn>(turns));
        writer.Write(MemoryMarshal.AsBytes<Vector3>(places));
        writer.Write(MemoryMarshal.AsBytes<float>(sizes));
    }

    /// <param name="time">From 0 at the start of the clip to 1 at its end.</param>
    internal void Sample(float time, Span<BonePose> into)
    {
        var at = Math.Clamp(time, 0, 1) * lastFrame;
        var frame = Math.Min((int)at, Math.Max(lastFrame - 1, 0));
        var next = Math.Min(frame + 1, lastFrame);
        var part = at - frame;

        var from = turns.AsSpan(frame * Bones.Length, Bones.Length);
        var to = turns.AsSpan(next * Bones.Length, Bones.Length);
        for (var i = 0; i < from.Length; i++)
            into[i].Turn = Quaternion.Normalize(Vector4.Lerp(from[i].ToVector(), to[i].ToVector(), part).AsQuaternion());
        for (var i = 0; i < Moving.Length; i++)
            into[Moving[i]].Place = Vector3.Lerp(places[frame * Moving.Length + i], places[next * Moving.Length + i], part);
        for (var i = 0; i < Swelling.Length; i++)
            into[Swelling[i]].Size = float.Lerp(sizes[frame * Swelling.Length + i], sizes[next * Swelling.Length + i], part);
    }

    private T[] ReadAll<T>(BinaryReader reader, int perFrame) where T : unmanaged
    {
        var all = new T[(lastFrame + 1) * perFrame];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(all.AsSpan()));
        return all;
    }
}
