/*
 * Holds one clip with its length, loop flag, timed events and tracks for bones and properties.
 * Parse makes a clip from authored XML, which gives property tracks but no bones. Write and Read
 * are the two halves of a binary form without field names or version, so a change to the order or
 * type of a field in one must be made in the other.
 */
using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>A recorded movement: of the bones of one figure, or of any properties of an object and those below it.</summary>
public sealed class AnimationClip : Asset
{
    /// <summary>A clip of a single pose lasts for a frame, so that it is shown and ends like any other.</summary>
    private const float Shortest = 1 / 60f;

    /// <param name="length">Seconds.</param>
    /// <param name="events">In the order of time.</param>
    public AnimationClip(float length, bool loops, ClipEvent[] events, BoneTracks? bones, params PropertyTrack[] properties)
    {
        // Also keeps the length above zero, as Animator divides by it when it moves time on.
        Length = MathF.Max(length, Shortest);
        Loops = loops;
        Events = events;
        Bones = bones;
        Properties = properties;
    }

    /// <summary>Seconds.</summary>
    public float Length { get; }

    public bool Loops { get; }

    /// <summary>In the order of time.</summary>
    public IReadOnlyList<ClipEvent> Events { get; }

    internal BoneTracks? Bones { get; }

    internal PropertyTrack[] Properties { get; }

    /// <summary>
    /// Reads a clip that moves properties. Moments are parted by commas and begin with their seconds:
    /// <c>&lt;track of="title" set="CanvasGroup.Alpha" keys="0 0, 0.3 1"/&gt;</c>, <c>&lt;event at="0.3" call="onShown"/&gt;</c>.
    /// </summary>
    public static AnimationClip Parse(ContentElement clip)
    {
        var tracks = clip.All("track").Select(ParseTrack).ToArray();
        // The sort is stable, so events at the same moment stay in the order of the text.
        var events = clip.All("event").Select(moment => new ClipEvent(
            moment.Number("at", 0), moment.Text("call"), moment.Has("with") ? moment.Whole("with", 0) : null)).OrderBy(moment => moment.Time).ToArray();
        // Without a length of its own the clip ends at its last key or event: keys up to 0.3 and
        // an event at 0.5 give 0.5. With neither, the result is 0, which the constructor raises to
        // one frame.
        var end = tracks.SelectMany(track => track.Times).Concat(events.Select(moment => moment.Time)).DefaultIfEmpty().Max();
        return new AnimationClip(clip.Number("length", end), clip.Flag("loop"), events, null, tracks);
    }

    internal static AnimationClip Read(BinaryReader reader)
    {
        var length = reader.ReadSingle();
        var loops = reader.ReadBoolean();
        // The count is a single byte, so this form has room for 255 events; the same goes for the
        // property tracks.
        var events = new ClipEvent[reader.ReadByte()];
        // Arguments are evaluated from left to right, which reads time, method, flag and number in
        // the order Write puts them. The number follows only where the flag is true.
        for (var i = 0; i < events.Length; i++)
            events[i] = new ClipEvent(reader.ReadSingle(), reader.ReadString(), reader.ReadBoolean() ? reader.ReadInt32() : null);
        var tracks = new PropertyTrack[reader.ReadByte()];
        for (var i = 0; i < tracks.Length; i++)
            tracks[i] = PropertyTrack.Read(reader);
        return new AnimationClip(length, loops, events, reader.ReadBoolean() ? BoneTracks.Read(reader) : null, tracks);
    }

    public void Write(BinaryWriter writer)
    {
        writer.Write(Length);
        writer.Write(Loops);
        writer.Write((byte)Events.Count);
        foreach (var moment in Events)
        {
            writer.Write(moment.Time);
            writer.Write(moment.Method);
            writer.Write(moment.Argument != null);
            if (moment.Argument is { } argument)
                writer.Write(argument);
        }
        writer.Write((byte)Properties.Length);
        foreach (var track in Properties)
            track.Write(writer);
        // The flag tells Read whether bone tracks follow, and they come last.
        writer.Write(Bones != null);
        Bones?.Write(writer);
    }

    private static PropertyTrack ParseTrack(ContentElement track)
    {
        var times = new List<float>();
        var values = new List<Vector4>();
        // One buffer serves all moments; the Vector4 made from it below copies the numbers out.
        Span<float> value = stackalloc float[4];
        foreach (var moment in track.Text("keys").Split(','))
        {
            var words = moment.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // Clears what the moment before left behind, so numbers that are not written are 0:
            // "0.3 1" gives the time 0.3 and the value (1, 0, 0, 0).
            value.Clear();
            // Two to five words are the seconds and one to four numbers. The loop below runs only
            // if this holds, which keeps its index inside the buffer. An empty moment, as after a
            // trailing comma, fails here.
            var isRead = TryParse(words.FirstOrDefault(""), out var time) && words.Length is > 1 and <= 5;
            for (var i = 1; i < words.Length && isRead; i++)
                isRead = TryParse(words[i], out value[i - 1]);
            if (!isRead)
            {
                track.Fault($"'{moment}' is no moment: write its seconds and one to four numbers");
                // Only the faulty moment is dropped; those after it are still read and checked.
                continue;
            }

            times.Add(time);
            values.Add(new Vector4(value));
        }
        // Gives the track one key of zeros at 0 seconds when no moment could be read, so that it
        // is never built empty.
        if (times.Count == 0)
            (times, values) = ([0], [Vector4.Zero]);
        return new PropertyTrack(track.Text("of", ""), track.Text("set"), [.. times], [.. values]);
    }

    /// <summary>
    /// The invariant culture makes "0.3" read the same on every machine.
    /// </summary>
    private static bool TryParse(string word, out float number) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
}
