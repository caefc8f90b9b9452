using System.Numerics;

namespace Engine;

/// <summary>One property of a component over time. Switches and numbers without a middle change at once.</summary>
/// <param name="Path">Where the component's object is below the animated one; empty for that one itself.</param>
/// <param name="Property">The component's type and its property, such as <c>CanvasGroup.Alpha</c>.</param>
public sealed record PropertyTrack(string Path, string Property, float[] Times, Vector4[] Values)
{
    /// <param name="isStepped">Keeps each value until the next one's time has come.</param>
    internal Vector4 At(float time, bool isStepped)
    {
        var next = 0;
        while (next < Times.Length && Times[next] <= time)
            next++;
        if (next == 0)
            return Values[0];
        if (next == Times.Length || isStepped)
            return Values[next - 1];

        var part = (time - Times[next - 1]) / (Times[next] - Times[next - 1]);
        return Vector4.Lerp(Values[next - 1], Values[next], part * part * (3 - 2 * part));
    }

    internal static PropertyTrack Read(BinaryReader reader)
    {
        var (path, property) = (reader.ReadString(), reader.ReadString());
        var times = new float[reader.ReadByte()];
        var values = new Vector4[times.Length];
        for (var i = 0; i < times.Length; i++)
        {
            times[i] = reader.ReadSingle();
            values[i] = new Vector4(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
        }
        return new PropertyTrack(path, property, times, values);
    }

    internal void Write(BinaryWriter writer)
    {
        writer.Write(Path);
        writer.Write(Property);
        writer.Write((byte)Times.Length);
        for (var i = 0; i < Times.Length; i++)
        {
            writer.Write(Times[i]);
            for (var part = 0; part < 4; part++)
                writer.Write(Values[i][part]);
        }
    }
}
