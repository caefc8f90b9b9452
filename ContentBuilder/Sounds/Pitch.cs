using System.Globalization;

namespace ContentBuilder;

/// <summary>Names of notes and chords. Notes are counted in half tones; A4 is 69 and has 440 hertz.</summary>
internal static class Pitch
{
    private static readonly Dictionary<char, int> Naturals = new() { ['C'] = 0, ['D'] = 2, ['E'] = 4, ['F'] = 5, ['G'] = 7, ['A'] = 9, ['B'] = 11 };

    private static readonly Dictionary<string, int[]> Chords = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["add9"] = [0, 4, 7, 14],
        ["madd9"] = [0, 3, 7, 14],
        ["5"] = [0, 7, 12],
    };

    public static float Frequency(float note) => 440 * MathF.Pow(2, (note - 69) / 12);

    /// <summary>Such as <c>G4</c>, <c>F#5</c> or <c>Bb3</c>.</summary>
    public static bool TryParse(string text, out int note)
    {
        note = 0;
        if (!TryReadName(text, out var tone, out var rest) || !int.TryParse(rest, NumberStyles.None, CultureInfo.InvariantCulture, out var octave))
            return false;

        note = 12 * (octave + 1) + tone;
        return true;
    }

    /// <summary>Such as <c>Em</c>, <c>Cadd9</c> or <c>D/F#</c>, with the bass behind the stroke.</summary>
    public static bool TryParseChord(string text, out Chord chord)
    {
        chord = default!;
        var parts = text.Split('/');
        if (!TryReadName(parts[0], out var root, out var kind) || !Chords.TryGetValue(kind, out var steps))
            return false;

        var bass = root;
        if (parts.Length == 2 && !TryReadName(parts[1], out bass, out _))
            return false;

        chord = new Chord(bass, [.. steps.Select(step => root + step)]);
        return true;
    }

    private static bool TryReadName(string text, out int tone, out string rest)
    {
        (tone, rest) = (0, "");
        if (text.Length == 0 || !Naturals.TryGetValue(text[0], out tone))
            return false;

        var sign = text.Length > 1 ? text[1] : ' ';
        tone += sign switch { '#' => 1, 'b' => -1, _ => 0 };
        rest = text[(sign is '#' or 'b' ? 2 : 1)..];
        return true;
    }
}

/// <param name="Tones">From the root upwards, without an octave.</param>
internal sealed record Chord(int Bass, int[] Tones)
{
    /// <summary>Counts up through the chord: 1 is its root in that octave, and after the last tone the next octave begins.</summary>
    public int Step(int step, int octave)
    {
        var (above, index) = Math.DivRem(step - 1, Tones.Length);
        return 12 * (octave + 1 + above) + Tones[index];
    }
}
