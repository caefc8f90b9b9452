using Engine;

namespace ContentBuilder;

/// <summary>
/// A <c>play</c> element: notes one after the other on an instrument, or on layers that stand inside it.
/// <list type="bullet">
/// <item><c>notes</c>, from <c>at</c> on, one <c>every</c> so many seconds, each held for <c>length</c>;</item>
/// <item><c>times</c> repeats them all; <c>fall</c> makes each note softer by so many decibels;</item>
/// <item><c>loose</c>: by how many seconds notes miss their time; <c>spread</c>: by how many half tones their pitch;</item>
/// <item><c>scatter</c>: so many notes at random times of a loop, instead of a phrase;</item>
/// <item><c>bed</c>: one note through the whole loop.</item>
/// </list>
/// </summary>
internal static class Phrase
{
    public static IEnumerable<PlayedNote> Read(ContentElement play, Orchestra orchestra, float length, Random chance)
    {
        var instrument = play.Children.Any() ? new Instrument(play) : orchestra.Find(play, "on");
        var notes = play.Words("notes").Select(name => NoteOf(name, play)).ToList();
        if (notes.Count == 0)
            notes.Add(Pitch.TryParse(instrument.Note, out var usual) ? usual : 69);

        var (start, every, held) = (play.Number("at", 0), play.Number("every", 0.08f), play.Number("length", 0.1f));
        var (gain, fall, force, pan) = (play.Number("gain", 0), play.Number("fall", 0), play.Number("force", 0.8f), play.Range("pan", 0, 0));
        var (loose, spread, scatter) = (play.Number("loose", 0), play.Number("spread", 0), play.Whole("scatter", 0));
        if (play.Flag("bed"))
        {
            yield return new PlayedNote(instrument, 0, Pitch.Frequency(notes[0]), length, force, Decibels.ToGain(gain), pan.Low, chance.Next(), IsBed: true);
            yield break;
        }

        var count = scatter > 0 ? scatter : notes.Count * play.Whole("times", 1);
        for (var i = 0; i < count; i++)
        {
            var note = scatter > 0 ? notes[chance.Next(notes.Count)] : notes[i % notes.Count];
            // Scattered notes keep some distance from each other.
            var time = scatter > 0 ? length * (i + 0.9 * chance.NextDouble()) / scatter : start + i * every + loose * chance.NextDouble();
            yield return new PlayedNote(instrument, time, Pitch.Frequency(note + spread * (2 * chance.NextSingle() - 1)), held, force,
                Decibels.ToGain(gain - fall * (scatter > 0 ? chance.NextSingle() : i)), pan.Low + (pan.High - pan.Low) * chance.NextSingle(), chance.Next());
        }
    }

    private static int NoteOf(string name, ContentElement play)
    {
        if (!Pitch.TryParse(name, out var note))
            play.Fault($"'{name}' is no note");
        return note;
    }
}
