namespace Engine;

/// <summary>A controller of another kind of object that plays clips of its own in the same states.</summary>
public sealed class AnimatorOverride(AnimatorController shared) : AnimatorController(shared.Graph, [])
{
    private readonly Dictionary<string, AnimationClip?> own = [];

    /// <summary>A clip of its own, or the shared one where it has none. Setting null leaves the slot empty.</summary>
    public AnimationClip? this[string slot]
    {
        get => ClipIn(slot);
        set => own[slot] = value;
    }

    internal override AnimationClip? ClipIn(string slot) => own.TryGetValue(slot, out var clip) ? clip : shared.ClipIn(slot);
}
