namespace ContentBuilder;

/// <summary>One note of a sound or a piece of music, at its time in seconds.</summary>
/// <param name="IsBed">Sounds through the whole loop: its end fades into its start.</param>
internal readonly record struct PlayedNote(Instrument On, double Time, float Frequency, float Length, float Force, float Gain, float Pan, int Seed, bool IsBed = false)
{
    private const float BedFade = 4;

    public StereoSound Sound() => IsBed
        ? On.Play(Frequency, Length + BedFade, Force, Seed).Between(StereoSound.Frames(Length), StereoSound.Frames(BedFade))
        : On.Play(Frequency, Length, Force, Seed);

    /// <summary>Adds notes up; instruments make them on all cores before.</summary>
    public static void PlayAll(IReadOnlyList<PlayedNote> notes, StereoSound into)
    {
        var sounds = notes.AsParallel().AsOrdered().Select(note => note.Sound()).ToList();
        for (var i = 0; i < notes.Count; i++)
            into.Add(sounds[i], StereoSound.Frames(notes[i].Time), notes[i].Gain, notes[i].Pan);
    }

    public static double EndOf(IReadOnlyList<PlayedNote> notes) => notes.AsParallel().Max(note => note.Time + (double)note.Sound().Length / StereoSound.Rate);
}
