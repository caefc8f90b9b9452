using System.Collections.Concurrent;
using Engine;

namespace ContentBuilder;

/// <summary>Layers that sound together. A note that comes again is not made again.</summary>
internal sealed class Instrument
{
    /// <summary>Notes of the same pitch differ a little, but not endlessly.</summary>
    private const int Variants = 5;

    /// <summary>All instruments are equally loud, so that gains in recipes say what stands in front.</summary>
    private const float CommonLoudness = -18;

    private const float TestSeconds = 0.5f;
    private const float TestForce = 0.8f;

    private readonly List<Layer> layers;
    private readonly ConcurrentDictionary<Note, Lazy<StereoSound>> made = new();
    private readonly Lazy<float> balance;

    public Instrument(ContentElement recipe)
    {
        Name = recipe.Text("name", "");
        Note = recipe.Text("note", "");
        layers = [.. recipe.Children.Select(layer => new Layer(layer))];
        var usual = Pitch.Frequency(Pitch.TryParse(Note, out var note) ? note : 69);
        balance = new Lazy<float>(() => Decibels.ToGain(CommonLoudness - Loudness.OfPeak(Make(new Note(usual, TestSeconds, TestForce, 0)))));
    }

    public string Name { get; }

    /// <summary>The one for phrases that name none, such as a drum's; it is in the middle of what the instrument plays.</summary>
    public string Note { get; }

    /// <param name="seed">Chooses one of the variants.</param>
    public StereoSound Play(float frequency, float length, float force, int seed) =>
        made.GetOrAdd(NoteOf(frequency, length, force, seed), note => new Lazy<StereoSound>(() => MakeBalanced(note))).Value;

    /// <summary>The same, but the sound belongs to the caller and may be changed.</summary>
    public StereoSound PlayOnce(float frequency, float length, float force, int seed) => MakeBalanced(NoteOf(frequency, length, force, seed));

    private Note NoteOf(float frequency, float length, float force, int seed) =>
        new(frequency, layers.Exists(layer => layer.IsHeld) ? length : 0, MathF.Round(force * 8) / 8, (seed & int.MaxValue) % Variants * 100);

    private StereoSound MakeBalanced(Note note)
    {
        var sound = Make(note);
        sound.Scale(balance.Value);
        return sound;
    }

    private StereoSound Make(Note note)
    {
        var sound = new StereoSound(StereoSound.Frames(layers.Max(layer => layer.LengthOf(note))));
        foreach (var layer in layers)
            layer.Play(note, sound);
        return sound;
    }
}
