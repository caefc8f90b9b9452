using VornEngine;

namespace Engine;

/// <summary>Adds all voices up to what the sound card plays. Without a card they move on by the clock of the frame.</summary>
public static class SoundMix
{
    /// <summary>Samples a second of the output.</summary>
    public const int Rate = 44100;

    private const float Loudest = 0.97f;
    private const float CalmDownSeconds = 0.2f;

    private static readonly Lock Use = new();
    private static readonly List<Voice> Voices = [];
    private static float peak;
    private static bool hasCard;

    static SoundMix() => StaticState.OnRestart(() =>
    {
        lock (Use)
        {
            Voices.Clear();
            peak = 0;
        }
        (hasCard, IsPaused) = (false, false);
    });

    internal static volatile bool IsPaused;

    /// <summary>The host's sound card takes over from the clock until the result is disposed.</summary>
    internal static IDisposable? PlayOn(Host host)
    {
        var card = host.OpenSound();
        hasCard = card != null;
        return card;
    }

    internal static void Add(Voice voice)
    {
        lock (Use)
            Voices.Add(voice);
    }

    /// <summary>Fills a buffer with left and right in turn. The sound card calls it from a thread of its own.</summary>
    public static void Fill(Span<float> output)
    {
        output.Clear();
        if (IsPaused)
            return;

        lock (Use)
        {
            foreach (var voice in Voices)
                voice.Mix(output);
            Voices.RemoveAll(static voice => voice.HasEnded);
        }
        Limit(output);
    }

    /// <summary>In <see cref="Phase.Clock"/>: without a sound card the clock moves the voices on.</summary>
    internal static void Step()
    {
        if (!hasCard)
            Skip(Time.UnscaledDelta);
    }

    private static void Skip(double seconds)
    {
        if (IsPaused)
            return;

        lock (Use)
        {
            foreach (var voice in Voices)
                voice.Skip(seconds * Rate);
            Voices.RemoveAll(static voice => voice.HasEnded);
        }
    }

    /// <summary>Many loud sounds at once are turned down together instead of being cut off.</summary>
    private static void Limit(Span<float> output)
    {
        const float calm = 1 - 1 / (CalmDownSeconds * Rate);
        for (var i = 0; i < output.Length; i += 2)
        {
            peak = Math.Max(peak * calm, Math.Max(Math.Abs(output[i]), Math.Abs(output[i + 1])));
            if (peak <= Loudest)
                continue;

            var gain = Loudest / peak;
            output[i] *= gain;
            output[i + 1] *= gain;
        }
    }
}
