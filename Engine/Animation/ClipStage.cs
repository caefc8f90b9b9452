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
    public void Show(AnimationClip clip, double time, bool loops, float old = 0)
    {
        var at = (float)(loops ? time - Math.Floor(time) : Math.Clamp(time, 0, 1));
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

    /// <summary>
    /// Notes the events between two moments, in the order in which they are met. One belongs to the step that reaches it; one
    /// where a clip starts to its first step.
    /// </summary>
    public void Pass(AnimationClip clip, double from, double to, bool loops, bool isFirst)
    {
        // A loop passes the same moment once in every round. Where two rounds meet, it is in the one ahead of it.
        if (to >= from)
            for (var (round, last) = loops ? (Math.Floor(from), Math.Floor(to)) : (0, 0); round <= last; round++)
                for (var i = 0; i < clip.Events.Count; i++)
                    Meet(clip, i, round);
        else
            for (var (round, last) = loops ? (Math.Ceiling(from) - 1, Math.Ceiling(to) - 1) : (0, 0); round >= last; round--)
                for (var i = clip.Events.Count - 1; i >= 0; i--)
                    Meet(clip, i, round);

        void Meet(AnimationClip clip, int index, double round)
        {
            var moment = clip.Events[index];
            var at = round + moment.Time / clip.Length;
            if (at >= Math.Min(from, to) && at <= Math.Max(from, to) && (at != from || isFirst))
                due.Enqueue(moment);
        }
    }

    public void RaiseEvents()
    {
        while (due.TryDequeue(out var moment))
            ClipCalls.Raise(player.Object, moment);
    }

    public void Clear() => due.Clear();
}
