namespace Engine;

/// <summary>Brings clips onto an object: the pose of its bones, its properties, and the methods that clips call.</summary>
internal sealed class ClipStage(Component player)
{
    private readonly Queue<ClipEvent> due = new();
    private BoneBinding? bones;
    private AnimationClip? boundTo;
    private PropertyBinding[] properties = [];

    /// <summary>Remembers the present pose, so that the next clip can begin in it.</summary>
    public void KeepPose() => bones?.Keep();

    /// <param name="time">In lengths of the clip; a loop begins anew at every whole number.</param>
    /// <param name="old">How much of the kept pose is left, 0 to 1.</param>
    public void Show(AnimationClip clip, float time, bool loops, float old = 0)
    {
        var at = loops ? time - MathF.Floor(time) : Math.Clamp(time, 0, 1);
        if (clip.Bones is { } tracks)
        {
            if (bones?.Fits(tracks) != true)
                (bones, old) = (new BoneBinding(player.Transform, tracks), 0);
            bones.Apply(tracks, at, old);
        }

        if (boundTo != clip)
            (boundTo, properties) = (clip, PropertyBinding.Bind(player.Object, clip));
        foreach (var property in properties)
            property.Apply(at * clip.Length);
    }

    /// <summary>Notes the events between two moments. One belongs to the step that reaches it; one where a clip starts to its first step.</summary>
    public void Pass(AnimationClip clip, float from, float to, bool loops, bool isFirst)
    {
        // A loop passes the same moment once in every round.
        var (low, high) = (Math.Min(from, to), Math.Max(from, to));
        var last = loops ? MathF.Floor(high) : 0;
        for (var round = loops ? MathF.Floor(low) : 0; round <= last; round++)
        {
            for (var i = 0; i < clip.Events.Count; i++)
            {
                var moment = clip.Events[i];
                var at = round + moment.Time / clip.Length;
                if (at >= low && at <= high && (at != from || isFirst))
                    due.Enqueue(moment);
            }
        }
    }

    public void RaiseEvents()
    {
        while (due.TryDequeue(out var moment))
            ClipCalls.Raise(player.Object, moment);
    }

    public void Clear() => due.Clear();
}
