using System.Collections;
using Engine;

namespace VornEngine;

/// <summary>An element with an animator. Its state plays backwards to hide it.</summary>
public sealed class CAnimatedElement : IAnimatedElement
{
    /// <summary>Closer to the start than this, hiding plays the whole animation.</summary>
    private const float StillHidden = 0.1f;

    private static readonly int speedMultiplicatorHash = Animator.Hash(CMenuStrategySimpleAnimator.SPEED_MULTIPLICATOR_PARAM);

    [Authored] private Animator anim = null!;

    public bool IsActive => anim.Enabled;
    public EAnimatedElementState State { get; private set; }

    public void Show(Component host, string name, float? startPoint = null)
    {
        State = EAnimatedElementState.Showing;
        host.Run(Show(Animator.Hash(name), startPoint));
    }

    public void Hide(Component host, string name)
    {
        State = EAnimatedElementState.Hiding;
        host.Run(Hide(Animator.Hash(name)));
    }

    public void Stop() => End(EAnimatedElementState.Hidden);

    private IEnumerator Show(int state, float? startPoint)
    {
        anim.Enabled = true;
        var now = anim.State();
        Play(state, speed: 1, startPoint ?? (now.NameHash == state ? 1 - CMath.Clamp01(now.NormalizedTime) : 0));
        while (anim.State().NormalizedTime < 1)
            yield return null;

        anim.Step(anim.State().Length);
        End(EAnimatedElementState.Shown);
    }

    private IEnumerator Hide(int state)
    {
        anim.Enabled = true;
        var reached = CMath.Clamp01(anim.State().NormalizedTime);
        Play(state, speed: -1, reached > StillHidden ? reached : 1);
        while (anim.State().NormalizedTime > 0)
            yield return null;

        anim.Step(0);
        End(EAnimatedElementState.Hidden);
    }

    private void Play(int state, float speed, float from)
    {
        anim.SetFloat(speedMultiplicatorHash, speed);
        anim.Play(state, 0, from);
        anim.Step(0);
    }

    private void End(EAnimatedElementState state)
    {
        State = state;
        anim.Enabled = false;
    }
}
