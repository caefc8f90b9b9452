using Engine;

namespace VornEngine;

/// <summary>Plays one clip to open the menu, and backwards to close it.</summary>
public sealed class CMenuStrategySimpleAnimation : CMenuStrategyBase
{
    private ClipPlayer anim = null!;

    [Authored] private string animStateName = "Anim";

    public override bool IsOpened() => anim[animStateName].NormalizedTime >= 1;

    public override bool IsClosed() => anim[animStateName].NormalizedTime <= 0;

    public override string? IsValid(CMenuBase menu) => null;

    public override void Validate(CMenuBase menu) => menu.GetOrAddComponent<ClipPlayer>();

    public override void OnStartOpening(CMenuBase menu)
    {
        anim = menu.Object.Get<ClipPlayer>()!;
        anim.Enabled = true;
        anim.Stop();
        Play(speed: 1, from: 0);
    }

    public override void OnStopOpening(CMenuBase menu)
    {
        anim.Stop();
        anim.Enabled = false;
    }

    public override void OnStartClosing(CMenuBase menu)
    {
        anim.Enabled = true;
        Play(speed: -1, from: 1);
    }

    public override void OnStopClosing(CMenuBase menu) => anim.Enabled = false;

    private void Play(float speed, float from)
    {
        anim.Play(animStateName);
        var state = anim[animStateName];
        (state.Speed, state.NormalizedTime, state.Wrap) = (speed, from, ClipWrap.ClampForever);
        anim.Sample();
    }
}
