using Engine;

namespace VornEngine;

/// <summary>Plays one state of the menu's animator to open the menu, and backwards to close it.</summary>
public sealed class CMenuStrategySimpleAnimator : CMenuStrategyBase
{
    public const string SPEED_MULTIPLICATOR_PARAM = "SpeedMultiplicator";

    private static readonly int speedMultiplicatorHash = Animator.Hash(SPEED_MULTIPLICATOR_PARAM);

    private Animator anim = null!;
    private int animStateHash;

    [Authored] private string AnimStateName = "Anim";

    public static string GetAnimatorMissingState(string name) => "V animátoru není state " + name;

    public override bool IsOpened() => anim.State().NormalizedTime >= 1;

    public override bool IsClosed() => anim.State().NormalizedTime <= 0;

    public override string? IsValid(CMenuBase menu) => null;

    public override void Validate(CMenuBase menu) => menu.GetOrAddComponent<Animator>();

    public override void OnStartOpening(CMenuBase menu)
    {
        anim = menu.Object.Get<Animator>()!;
        anim.Enabled = true;
        anim.SetFloat(speedMultiplicatorHash, 1);
        anim.Play(animStateHash);
        anim.Step(0);
    }

    public override void OnStopOpening(CMenuBase menu) => anim.Enabled = false;

    public override void OnStartClosing(CMenuBase menu)
    {
        anim.Enabled = true;
        anim.SetFloat(speedMultiplicatorHash, -1);
        var now = anim.State();
        anim.Play(animStateHash, 0, now.NameHash == animStateHash ? now.NormalizedTime : 1);
        anim.Step(0);
    }

    public override void OnStopClosing(CMenuBase menu) => anim.Enabled = false;

    protected override void OnEnable() => animStateHash = Animator.Hash(AnimStateName);
}
