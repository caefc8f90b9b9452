using Engine;

namespace ContentBuilder;

/// <summary>
/// Makes sounds and music from recipes. A file holds any number of them:
/// <list type="bullet">
/// <item><c>sound</c>: phrases of <c>play</c>; with <c>loops</c> and a <c>length</c> its end leads into its start;</item>
/// <item><c>music</c>: a score, always a loop, with phrases over it;</item>
/// <item><c>mixer</c>: groups whose volume is set together.</item>
/// </list>
/// Each is brought to its <c>loudness</c>, in decibels below full scale as people hear it, and checked.
/// </summary>
internal sealed class SoundBuilder : SourceBuilder
{
    private const float UsualLoudness = -21;
    private const float Silence = 0.0005f;
    private const float EndFade = 0.02f;

    public override string Folder => "Sounds";

    public override string[] Code => ["Sounds", "Painting"];

    /// <summary>Music has thousands of notes.</summary>
    public override int Effort => 200;

    public override IEnumerable<string> SharedFiles(string contentFolder) => [Orchestra.FileIn(contentFolder)];

    public override void Build(SourceFile source, AssetOutput output)
    {
        if (source.ReadXml() is not { } root)
            return;

        var orchestra = new Orchestra(source.ContentFolder, source.Faults);
        var recipes = root.Children.ToArray();
        var made = new AssetOutput[recipes.Length];
        Parallel.For(0, recipes.Length, i => made[i] = Make(recipes[i], orchestra));
        foreach (var asset in made.SelectMany(one => one.Assets))
            output.Add(asset);
        root.CheckAllRead();
    }

    private static AssetOutput Make(ContentElement recipe, Orchestra orchestra)
    {
        var output = new AssetOutput();
        var name = recipe.Text("name");
        switch (recipe.Kind)
        {
            case "sound" or "music":
                var sound = Play(recipe, orchestra);
                SoundCheck.Find(sound, recipe);
                output.Add(AudioClipKind.KindName, name, writer =>
                    AudioClipKind.Write(writer, StereoSound.Rate, sound.Loops, StereoSound.ToSamples(sound.Left), StereoSound.ToSamples(sound.Right)));
                break;
            case "mixer":
                var groups = recipe.Words("groups");
                output.Add(AudioMixerKind.KindName, name, writer => AudioMixerKind.Write(writer, groups));
                foreach (var group in groups)
                    output.Add(MixerGroupKind.KindName, $"{name}/{group}", _ => { });
                break;
            default:
                recipe.Fault($"'{recipe.Kind}' is no sound, music or mixer");
                break;
        }
        return output;
    }

    private static StereoSound Play(ContentElement recipe, Orchestra orchestra)
    {
        var chance = new Random(recipe.Whole("seed", 1));
        var length = recipe.Number("length", 0);
        var notes = new List<PlayedNote>();
        if (recipe.Kind == "music")
        {
            var score = new Score(recipe, orchestra, chance);
            notes.AddRange(score.Notes);
            length = (float)score.Seconds;
        }
        foreach (var play in recipe.All("play"))
            notes.AddRange(Phrase.Read(play, orchestra, length, chance));

        var loops = recipe.Kind == "music" || recipe.Flag("loops");
        var room = recipe.Number("room", 0.9f);
        var sound = new StereoSound(StereoSound.Frames(loops ? length : PlayedNote.EndOf(notes) + room), loops);
        PlayedNote.PlayAll(notes, sound);
        Room.Fill(sound, room, Decibels.ToGain(recipe.Number("wet", -14)));

        var wanted = recipe.Number("loudness", UsualLoudness);
        sound.Scale(Decibels.ToGain(wanted - (loops ? Loudness.OfWhole(sound) : Loudness.OfPeak(sound))));
        Soften(sound.Left);
        Soften(sound.Right);
        if (!loops)
            sound.Trim(Silence, StereoSound.Frames(EndFade));
        return sound;
    }

    /// <summary>Rounds single peaks off, so that a drum does not force everything else to be quiet.</summary>
    private static void Soften(float[] samples)
    {
        const float free = 0.5f, rest = 0.45f;
        for (var i = 0; i < samples.Length; i++)
            if (Math.Abs(samples[i]) is > free and var size)
                samples[i] = Math.Sign(samples[i]) * (free + rest * MathF.Tanh((size - free) / rest));
    }
}
