using System.Globalization;
using Engine;

namespace ContentBuilder;

/// <summary>
/// Reads a <c>music</c> element. It has sections with one chord a bar, and a form that says in which order they come.
/// The parts of a section:
/// <list type="bullet">
/// <item><c>tune</c>: notes with their lengths in eighths, bars parted by strokes: <c>D5/2 E5 G5 | r/4</c>;</item>
/// <item><c>figure</c>: steps through the chord, evenly over the bar: <c>1 3 5 . - 3</c>, where a point is a rest and a dash holds on;</item>
/// <item><c>chords</c>: the whole chord, held for the bar, near the note <c>around</c>;</item>
/// <item><c>beat</c>: strokes over the bar: <c>x . o .</c>, hard and soft.</item>
/// </list>
/// A section <c>like</c> another one has its parts too, <c>without</c> those on the instruments named there.
/// </summary>
internal sealed class Score
{
    private const float SoftForce = 0.5f;
    private const float Looseness = 0.008f;

    /// <summary>The same note sounds a little different every second time.</summary>
    private const int Variants = 2;

    private readonly ContentElement music;
    private readonly Orchestra orchestra;
    private readonly Random chance;
    private readonly int eighths;
    private readonly double eighth;
    private readonly Dictionary<string, ContentElement> sections = [];
    private readonly List<PlayedNote> notes = [];

    public Score(ContentElement music, Orchestra orchestra, Random chance)
    {
        (this.music, this.orchestra, this.chance) = (music, orchestra, chance);
        eighths = music.Whole("eighths", 8);
        eighth = 30.0 / music.Number("tempo", 90);
        foreach (var section in music.All("section"))
            sections[section.Text("name")] = section;

        var bar = 0;
        foreach (var name in music.Words("form"))
        {
            if (sections.TryGetValue(name, out var section))
                bar = PlaySection(section, bar);
            else
                music.Fault($"there is no section '{name}'");
        }
        Seconds = bar * eighths * eighth;
    }

    public double Seconds { get; }

    public IReadOnlyList<PlayedNote> Notes => notes;

    private int PlaySection(ContentElement section, int firstBar)
    {
        var chords = new List<Chord>();
        foreach (var name in section.Words("chords"))
            if (Pitch.TryParseChord(name, out var chord))
                chords.Add(chord);
            else
                section.Fault($"'{name}' is no chord");

        foreach (var part in PartsOf(section))
        {
            var instrument = orchestra.Find(part, "on");
            var line = new Line(this, part, instrument, section.Number("gain", 0));
            switch (part.Kind)
            {
                case "tune":
                    PlayTune(part, line, firstBar, chords.Count);
                    break;
                case "figure":
                    PlayBars(part, chords.Count, (bar, steps) => PlayFigure(line, firstBar + bar, chords[bar], steps, part.Whole("octave", 3)));
                    break;
                case "chords":
                    PlayChords(part, line, firstBar, chords);
                    break;
                case "beat":
                    PlayBars(part, chords.Count, (bar, steps) => PlayBeat(line, firstBar + bar, steps));
                    break;
                default:
                    part.Fault($"a section has no '{part.Kind}'");
                    break;
            }
        }
        return firstBar + chords.Count;
    }

    private IEnumerable<ContentElement> PartsOf(ContentElement section)
    {
        if (!section.Has("like"))
            return section.Children;

        if (!sections.TryGetValue(section.Text("like"), out var other))
        {
            section.Fault($"there is no section '{section.Text("like")}'");
            return section.Children;
        }
        var without = section.Words("without");
        return PartsOf(other).Where(part => !without.Contains(part.Text("on"))).Concat(section.Children);
    }

    private void PlayTune(ContentElement part, Line line, int firstBar, int bars)
    {
        var lines = part.Text("notes").Split('|');
        if (lines.Length != bars)
            part.Fault($"the tune has {lines.Length} bars, its section {bars}");
        for (var bar = 0; bar < lines.Length; bar++)
        {
            var at = 0f;
            foreach (var token in lines[bar].Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                var halves = token.Split('/');
                var length = halves.Length == 2 && float.TryParse(halves[1], CultureInfo.InvariantCulture, out var given) ? given : 1;
                if (Pitch.TryParse(halves[0], out var note))
                    line.Play(firstBar + bar, at, note, length, at % 2 == 0 ? 0.85f : 0.75f);
                else if (halves[0] != "r")
                    part.Fault($"'{token}' is no note");
                at += length;
            }
            if (at != eighths)
                part.Fault(string.Create(CultureInfo.InvariantCulture, $"bar {bar + 1} of the tune has {at} eighths, not {eighths}"));
        }
    }

    /// <summary>Patterns of one or several bars come again until the section ends.</summary>
    private static void PlayBars(ContentElement part, int bars, Action<int, string[]> play)
    {
        var patterns = part.Text("steps").Split('|');
        for (var bar = 0; bar < bars; bar++)
            play(bar, patterns[bar % patterns.Length].Split(' ', StringSplitOptions.RemoveEmptyEntries));
    }

    private void PlayFigure(Line line, int bar, Chord chord, string[] steps, int octave)
    {
        var length = (float)eighths / steps.Length;
        for (var i = 0; i < steps.Length; i++)
        {
            if (steps[i] is "." or "-")
                continue;

            var held = 1;
            while (i + held < steps.Length && steps[i + held] == "-")
                held++;
            if (steps[i] == "b")
                line.Play(bar, i * length, chord.Bass + 12 * (octave + 1), held * length, 0.8f);
            else if (int.TryParse(steps[i], CultureInfo.InvariantCulture, out var step) && step > 0)
                line.Play(bar, i * length, chord.Step(step, octave), held * length, i == 0 ? 0.85f : 0.7f);
            else
                line.Part.Fault($"'{steps[i]}' is no step of a chord");
        }
    }

    /// <summary>Every tone goes where it is nearest to the note around which they lie, so that chords flow into each other.</summary>
    private void PlayChords(ContentElement part, Line line, int firstBar, List<Chord> chords)
    {
        if (!Pitch.TryParse(part.Text("around", "A3"), out var around))
            part.Fault($"'{part.Text("around")}' is no note");
        for (var bar = 0; bar < chords.Count; bar++)
            foreach (var tone in chords[bar].Tones.Select(tone => tone % 12).Distinct())
                line.Play(firstBar + bar, 0, around - 6 + ((tone - around + 6) % 12 + 12) % 12, eighths, 0.7f);
    }

    private void PlayBeat(Line line, int bar, string[] steps)
    {
        for (var i = 0; i < steps.Length; i++)
            if (steps[i] is "x" or "o")
                line.Play(bar, (float)i * eighths / steps.Length, null, 0.5f, steps[i] == "x" ? 0.9f : SoftForce);
            else if (steps[i] != ".")
                line.Part.Fault($"'{steps[i]}' is no stroke");
    }

    /// <summary>What all notes of a part have in common.</summary>
    private sealed class Line(Score score, ContentElement part, Instrument instrument, float sectionGain)
    {
        private readonly float gain = Decibels.ToGain(part.Number("gain", 0) + sectionGain);
        private readonly float pan = part.Number("pan", 0);
        private readonly float held = part.Number("held", 1);
        private readonly int? usual = Pitch.TryParse(instrument.Note, out var note) ? note : null;

        public ContentElement Part => part;

        /// <param name="at">In eighths, like the length.</param>
        public void Play(int bar, float at, int? note, float length, float force)
        {
            // Nobody plays like a clock.
            var time = (bar * score.eighths + at) * score.eighth + Looseness * score.chance.NextDouble();
            score.notes.Add(new PlayedNote(instrument, time, Pitch.Frequency(note ?? usual ?? 60), (float)(length * held * score.eighth), force,
                gain * (0.9f + 0.1f * score.chance.NextSingle()), pan, score.chance.Next(Variants)));
        }
    }
}
