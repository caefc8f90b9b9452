using Engine;

namespace VornEngine;

/// <summary>Plays one state of the menu's animator to open the menu and another one to close it. Either can turn into the other half-way.</summary>
public sealed class CMenuStrategyComplexAnimator : CMenuStrategyBase
{
    private Animator anim = null!;
    private int openingStateHash, closingStateHash;

    [Authored] private string OpeningStateName = "Opening";
    [Authored] private string ClosingStateName = "Closing";

    public static string GetAnimatorMissingState(string name) => CMenuStrategySimpleAnimator.GetAnimatorMissingState(name);

    public override bool IsOpened() => HasFinished(openingStateHash);

    public override bool IsClosed() => HasFinished(closingStateHash);

    public override string? IsValid(CMenuBase menu) => null;

    public override void Validate(CMenuBase menu) => menu.GetOrAddComponent<Animator>();

    public override void OnStartOpening(CMenuBase menu)
    {
        anim = menu.Object.Get<Animator>()!;
        Play(openingStateHash, insteadOf: closingStateHash);
    }

    public override void OnStopOpening(CMenuBase menu) => anim.Enabled = false;

    public override void OnStartClosing(CMenuBase menu) => Play(closingStateHash, insteadOf: openingStateHash);

    public override void OnStopClosing(CMenuBase menu) => anim.Enabled = false;

    public override void OpenRaw(CMenuBase menu)
    {
        anim = menu.Object.Get<Animator>()!;
        anim.Play(openingStateHash, 0, 1);
        anim.Step(1);
    }

    protected override void OnEnable()
    {
        openingStateHash = Animator.Hash(OpeningStateName);
        closingStateHash = Animator.Hash(ClosingStateName);
    }

    private bool HasFinished(int state)
    {
        var now = anim.State();
        return now.NameHash == state && now.NormalizedTime >= 1;
    }

    private void Play(int state, int insteadOf)
    {
        anim.Enabled = true;
        var now = anim.State();
        var start = now.NameHash == insteadOf ? 1 - CMath.Clamp01(now.NormalizedTime) : 0;
        anim.Play(state, 0, start);
        anim.Step(0);
    }
}
