using System.Numerics;
using VornEngine;

namespace Engine;

/// <summary>How a sound fades with the distance.</summary>
public enum Rolloff
{
    /// <summary>Half as loud at twice the smallest distance, as in nature.</summary>
    Logarithmic,
    /// <summary>Evenly, down to silence at the largest distance.</summary>
    Linear,
}

/// <summary>Plays one clip at a time. It is heard from the enabled camera of greatest depth.</summary>
public sealed class AudioSource : Component
{
    private const float Quarter = MathF.PI / 4;

    private static readonly List<AudioSource> Playing = [];

    private AudioClip? clip;
    private Voice? voice;

    static AudioSource() => StaticState.OnRestart(Playing.Clear);

    /// <summary>Another clip ends the one that plays.</summary>
    [Authored]
    public AudioClip? Clip
    {
        get => clip;
        set
        {
            if (clip == value)
                return;

            Stop();
            clip = value;
            clip?.LoadData();
        }
    }

    [Authored]
    public float Volume { get; set; } = 1;

    /// <summary>Speed and height together; 2 is an octave up, 0 stands still.</summary>
    [Authored]
    public float Pitch { get; set; } = 1;

    /// <summary>Counts from the next <see cref="Play"/> on.</summary>
    [Authored]
    public bool Loop { get; set; }

    [Authored]
    public bool PlayOnEnable { get; set; } = true;

    [Authored]
    public MixerGroup? Group { get; set; }

    /// <summary>Whether the sound comes from the place of the object.</summary>
    [Authored]
    public bool Spatial { get; set; }

    /// <summary>How much the place counts: 0 is the same everywhere, 1 all of it.</summary>
    [Authored]
    public float SpatialBlend { get; set; }

    /// <summary>Up to here the sound has its full volume.</summary>
    [Authored]
    public float MinDistance { get; set; } = 1;

    /// <summary>From here on it fades no further.</summary>
    [Authored]
    public float MaxDistance { get; set; } = 500;

    [Authored]
    public Rolloff Rolloff { get; set; }

    /// <summary>Nobody can tell more sounds apart. In fights at a thousandfold speed, updating them took most of the time.</summary>
    private const int MostAtOnce = 32;

    public bool IsPlaying => voice is { HasEnded: false, IsStopping: false };

    /// <summary>From the start, also when it plays already.</summary>
    public void Play()
    {
        Stop();
        if (clip == null)
            return;
        if (!IsActiveAndEnabled)
        {
            EngineLog.Write(LogType.Warning, $"Can not play a disabled audio source: {clip.Name}", this);
            return;
        }

        if (Playing.Count >= MostAtOnce)
            Playing.Find(static source => !source.Loop)?.Stop();
        try
        {
            voice = new Voice(clip, Loop);
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException or ObjectDisposedException)
        {
            // Silence is no reason to keep a button from doing its work.
            EngineLog.Write(fault, clip);
            return;
        }
        SetVoice(voice, Listener());
        SoundMix.Add(voice);
        Playing.Add(this);
    }

    public void Stop()
    {
        if (voice == null)
            return;

        voice.IsStopping = true;
        voice = null;
        Playing.Remove(this);
    }

    /// <summary>In <see cref="Phase.Late"/>: everything that can sound stands at its place.</summary>
    internal static void UpdateAll()
    {
        var ear = Playing.Count > 0 ? Listener() : null;
        for (var i = Playing.Count - 1; i >= 0; i--)
        {
            var source = Playing[i];
            if (source.voice is { HasEnded: false } voice)
                source.SetVoice(voice, ear);
            else
                source.Stop();
        }
    }

    protected internal override void OnEnable()
    {
        if (PlayOnEnable && clip != null)
            Play();
    }

    protected internal override void OnDisable() => Stop();

    private static Transform? Listener() => Camera.All.Count > 0 ? Camera.All[^1].Transform : null;

    private void SetVoice(Voice voice, Transform? ear)
    {
        var gain = Volume * (Group?.Gain ?? 1);
        var side = 0f;
        if (Spatial && ear != null)
        {
            var way = Transform.Position - ear.Position;
            gain *= 1 + SpatialBlend * (Fading(way.Length()) - 1);
            side = SpatialBlend * Vector3.Dot(Vector.Normalized(way), ear.Right);
        }
        (voice.Left, voice.Right) = (gain, gain);
        if (side != 0)
        {
            // Both sides together are equally loud from everywhere.
            voice.Left = gain * MathF.Sqrt(2) * MathF.Cos((side + 1) * Quarter);
            voice.Right = gain * MathF.Sqrt(2) * MathF.Sin((side + 1) * Quarter);
        }
        voice.Speed = Math.Max(Pitch, 0) * clip!.Rate / SoundMix.Rate;
    }

    private float Fading(float distance)
    {
        if (distance <= MinDistance || MaxDistance <= MinDistance)
            return 1;

        distance = Math.Min(distance, MaxDistance);
        return Rolloff == Rolloff.Logarithmic ? MinDistance / distance : 1 - (distance - MinDistance) / (MaxDistance - MinDistance);
    }
}
