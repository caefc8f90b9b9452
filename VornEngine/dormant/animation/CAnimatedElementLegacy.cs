using System.Collections;
using Engine;

namespace VornEngine;

/// <summary>An element with single clips, which play backwards to hide it.</summary>
public sealed class CAnimatedElementLegacy : IAnimatedElement
{
    [Authored] private ClipPlayer anim = null!;

    public bool IsActive => anim.Enabled;
    public EAnimatedElementState State { get; private set; }

    public void Show(Component host, string name, float? startPoint = null)
    {
        State = EAnimatedElementState.Showing;
        host.Run(Play(name, speed: 1, startPoint ?? 0, EAnimatedElementState.Shown));
    }

    public void Hide(Component host, string name)
    {
        State = EAnimatedElementState.Hiding;
        host.Run(Play(name, speed: -1, from: null, EAnimatedElementState.Hidden));
    }

    public void Stop() => End(EAnimatedElementState.Hidden);

    /// <param name="from">None goes on from where the clip is, or from its end in the direction of the speed when it does not play.</param>
    private IEnumerator Play(string name, float speed, float? from, EAnimatedElementState end)
    {
        var clip = anim[name];
        (clip.Speed, clip.Wrap) = (speed, ClipWrap.ClampForever);
        anim.Enabled = true;
        anim.Play(name);
        clip.NormalizedTime = from ?? clip.NormalizedTime;
        anim.Sample();
        while (speed > 0 ? clip.NormalizedTime < 1 : clip.NormalizedTime > 0)
            yield return null;

        clip.NormalizedTime = speed > 0 ? 1 : 0;
        anim.Sample();
        anim.Stop();
        End(end);
    }

    private void End(EAnimatedElementState state)
    {
        State = state;
        anim.Enabled = false;
    }
}
