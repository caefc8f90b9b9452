namespace ContentBuilder;

/// <summary>One note of a sound or a piece of music, at its time in seconds.</summary>
/// <param name="IsBed">Sounds through the whole loop: its end fades into its start.</param>
internal readonly record struct PlayedNote(Instrument On, double Time, float Frequency, float Length, float Force, float Gain, float Pan, int Seed, bool IsBed = false)
{
    private const float BedFade = 4;

    public StereoSound Sound()
    {
        if (!IsBed)
            return On.Play(Frequency, Length, Force, Seed);

        var bed = On.PlayOnce(Frequency, Length + BedFade, Force, Seed);
        bed.FadeBothEnds(StereoSound.Frames(Length + BedFade), StereoSound.Frames(BedFade));
        return bed;
    }

    public static void PlayAll(IReadOnlyList<PlayedNote> notes, StereoSound into)
    {
        var sounds = MakeAll(notes);
        for (var i = 0; i < notes.Count; i++)
            into.Add(sounds[i], StereoSound.Frames(notes[i].Time), notes[i].Gain, notes[i].Pan);
    }

    public static double EndOf(IReadOnlyList<PlayedNote> notes) =>
        notes.Zip(MakeAll(notes), (note, sound) => note.Time + (double)sound.Length / StereoSound.Rate).Max();

    /// <summary>Instruments work on all cores and make no note twice.</summary>
    private static StereoSound[] MakeAll(IReadOnlyList<PlayedNote> notes)
    {
        var sounds = new StereoSound[notes.Count];
        Parallel.For(0, notes.Count, i => sounds[i] = notes[i].Sound());
        return sounds;
    }
}
