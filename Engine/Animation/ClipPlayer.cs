using VornEngine;

namespace Engine;

/// <summary>What happens when a clip has reached its end.</summary>
public enum ClipWrap
{
    /// <summary>As the clip itself says: it starts anew or stops.</summary>
    Default,
    Once,
    Loop,
    /// <summary>Keeps the last pose; its time runs on.</summary>
    ClampForever,
}

/// <summary>How a clip of a player stands. All can be set while it plays.</summary>
public sealed class ClipState
{
    internal ClipState(AnimationClip clip) => Clip = clip;

    public AnimationClip Clip { get; }
    public float Speed { get; set; } = 1;

    /// <summary>0 at the start and 1 at the end. It runs on beyond both where the clip does not stop there.</summary>
    public float NormalizedTime
    {
        get => (float)Time;
        set => Time = value;
    }

    public ClipWrap Wrap { get; set; }
    public float Length => Clip.Length;

    /// <summary>Precise enough for loops that run all day.</summary>
    internal double Time { get; set; }

    internal bool Loops => Wrap == ClipWrap.Loop || (Wrap == ClipWrap.Default && Clip.Loops);

    internal bool IsOver => !Loops && Wrap != ClipWrap.ClampForever && (Speed < 0 ? Time <= 0 : Time >= 1);
}

/// <summary>Plays single clips by name, without states.</summary>
public sealed class ClipPlayer : Component, IContentCheck
{
    private static readonly LiveList<ClipPlayer> Playing = new();

    [Authored] private readonly List<AnimationClip> clips = [];

    private readonly Dictionary<string, ClipState> states = [];
    private readonly ClipStage stage;
    private ClipState? current;
    private bool isFirstStep;

    static ClipPlayer() => StaticState.OnRestart(Playing.Clear);

    public ClipPlayer() => stage = new ClipStage(this);

    /// <summary>What plays when no name is given.</summary>
    [Authored]
    public AnimationClip? Clip { get; set; }

    [Authored]
    public bool PlayOnEnable { get; set; } = true;

    public bool IsPlaying => current != null;

    /// <summary>The clip of that name, playing or not.</summary>
    public ClipState this[string name]
    {
        get
        {
            if (states.TryGetValue(name, out var known))
                return known;

            var clip = Clip?.Name == name ? Clip : clips.Find(clip => clip.Name == name);
            return states[name] = new ClipState(clip ?? throw new ArgumentException($"'{Name}' plays no clip '{name}'"));
        }
    }

    /// <summary>Starts a clip from its beginning, or lets it go on when it plays already.</summary>
    public void Play(string? name = null)
    {
        if ((name ?? Clip?.Name) is not { } wanted)
            return;

        var next = this[wanted];
        if (current == next)
            return;

        current = next;
        isFirstStep = true;
        next.Time = next.Speed < 0 ? 1 : 0;
    }

    public void Stop() => current = null;

    /// <summary>Shows the present pose at once.</summary>
    public void Sample()
    {
        if (current is { } playing)
            stage.Show(playing.Clip, playing.Time, playing.Loops);
    }

    public IEnumerable<string> FindFaults() => clips.Append(Clip).OfType<AnimationClip>().SelectMany(clip => ClipCalls.FindMissing(Object, clip));

    internal static void StepAll() => Playing.ForEach(static clipPlayer => clipPlayer.Step(Time.Delta));

    protected internal override void OnEnable()
    {
        Playing.Add(this);
        if (PlayOnEnable)
            Play();
    }

    /// <summary>An object that was away starts anew; a player that was only switched off goes on.</summary>
    protected internal override void OnDisable()
    {
        Playing.Remove(this);
        if (!Object.ActiveInHierarchy)
            Stop();
    }

    private void Step(float seconds)
    {
        if (current is not { } playing)
            return;

        var from = playing.Time;
        playing.Time += seconds * playing.Speed / playing.Length;
        if (playing.Time != from)
        {
            stage.Pass(playing.Clip, from, playing.Time, playing.Loops, isFirstStep);
            isFirstStep = false;
        }
        Sample();
        if (playing.IsOver)
            current = null;
        stage.RaiseEvents();
    }
}
