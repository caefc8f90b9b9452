using Engine;
using VornEngine;

namespace Client;

/// <summary>Passes on the marked moments of animation clips, which call these methods by name.</summary>
public sealed class CAnimatorEvents : Component
{
    /// <summary>A skill acts.</summary>
    public readonly CEvent UseTick = new(true, 0);

    public readonly CEvent StepTick = new(true, 0);
    public readonly CEvent<int> PlayAudio = new(true, 0);

    public void animation_UseTick() => UseTick.Invoke();

    public void animation_Step() => StepTick.Invoke();

    public void animation_PlayAudio(int index) => PlayAudio.Invoke(index);
}
