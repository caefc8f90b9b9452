/*
 * Places a boss's bar by one of two authored offsets, depending on its form. Both are added to the
 * position remembered in OnPoolInit, so changing form again and again never adds up.
 */
using System.Numerics;
using Engine;

namespace Client;

/// <summary>A boss may take on a second form, in which its bar hovers elsewhere.</summary>
public sealed class CBossCharacterModel : CCharacterModel
{
    [Authored] private Vector3 positionOffset;
    [Authored] private Vector3 alternativePositionOffset;

    private Vector3 originalPosition;
    private bool alternative;

    public override void OnPoolInit()
    {
        // Must be read before PlaceBar first moves the bar.
        originalPosition = HeroBarTransform.LocalPosition;
        base.OnPoolInit();
    }

    public override void OnGetFromPool()
    {
        PlaceBar();
        // The base calls SetAlternative(false), which puts the bar back to the first form even if
        // the last fighter ended in the second.
        base.OnGetFromPool();
    }

    public override void SetAlternative(bool isAlternative)
    {
        alternative = isAlternative;
        PlaceBar();
    }

    private void PlaceBar() => HeroBarTransform.LocalPosition = originalPosition + (alternative ? alternativePositionOffset : positionOffset);
}
