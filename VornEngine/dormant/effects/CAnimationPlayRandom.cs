using Engine;

namespace VornEngine;

/// <summary>Draws a variant whenever its state or machine is entered or left, and tells the animator its number.</summary>
public sealed class CAnimationPlayRandom : CAnimationDraw
{
    protected override void OnMachineEnter(Animator animator) => Draw(animator);

    protected override void OnMachineExit(Animator animator) => Draw(animator);

    protected override void OnStateEnter(Animator animator) => Draw(animator);

    protected override void OnStateExit(Animator animator) => Draw(animator);

    protected override void Set(Animator animator, int parameter, int id) => animator.SetInt(parameter, id);
}
