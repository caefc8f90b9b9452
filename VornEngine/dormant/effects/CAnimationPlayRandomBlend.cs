using Engine;

namespace VornEngine;

/// <summary>Draws a variant whenever its state is entered, for animators that blend by a number.</summary>
public sealed class CAnimationPlayRandomBlend : CAnimationDraw
{
    protected override void OnStateEnter(Animator animator) => Draw(animator);

    protected override void Set(Animator animator, int parameter, int id) => animator.SetFloat(parameter, id);
}
