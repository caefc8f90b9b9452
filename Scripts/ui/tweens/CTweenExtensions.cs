/*
 * Makes a transform jump in x and y by one of three fixed strengths. The extension methods put in
 * the usual duration or pass on the caller's, and each calls the Make method for its strength. All
 * of them end in Punch, which clears the transform of running tweens before it starts the new one.
 */
using System.Numerics;
using Engine;

namespace Client;

/// <summary>A short jump in size that answers a click or a new value. It never adds up with an earlier one.</summary>
public static class CTweenExtensions
{
    private const float UsualDuration = 0.2f;

    /// <summary>
    /// In these vectors z is 0, so the depth keeps its scale.
    /// </summary>
    private static readonly Vector3 smallPunch = new(0.3f, 0.3f, 0);
    private static readonly Vector3 hugePunch = new(0.8f, 0.8f, 0);
    /// <summary>
    /// Negative, so the transform shrinks first: a scale of 1 heads for 0.8.
    /// </summary>
    private static readonly Vector3 reverseSmallPunch = new(-0.2f, -0.2f, 0);

    public static Tween DoSmallPunchScaleXY(this Transform pTransform, bool pSetRelative = false) => MakeSmallPunchScaleXY(pTransform, UsualDuration, pSetRelative);

    public static Tween DoSmallPunchScaleXY(this Transform pTransform, float pDuration, bool pSetRelative = false) => MakeSmallPunchScaleXY(pTransform, pDuration, pSetRelative);

    public static Tween DoReverseSmallPunchScaleXY(this Transform pTransform, bool pSetRelative = false) => MakeReverseSmallPunchScaleXY(pTransform, UsualDuration, pSetRelative);

    public static Tween DoReverseSmallPunchScaleXY(this Transform pTransform, float pDuration, bool pSetRelative = false) =>
        MakeReverseSmallPunchScaleXY(pTransform, pDuration, pSetRelative);

    public static Tween DoHugePunchScaleXY(this Transform pTransform, bool pSetRelative = false) => MakeHugePunchScaleXY(pTransform, UsualDuration, pSetRelative);

    public static Tween MakeSmallPunchScaleXY(Transform pTransform, float pDuration, bool pSetRelative) => Punch(pTransform, smallPunch, pDuration, pSetRelative);

    public static Tween MakeReverseSmallPunchScaleXY(Transform pTransform, float pDuration, bool pSetRelative) =>
        Punch(pTransform, reverseSmallPunch, pDuration, pSetRelative);

    public static Tween MakeHugePunchScaleXY(Transform pTransform, float pDuration, bool pSetRelative) => Punch(pTransform, hugePunch, pDuration, pSetRelative);

    private static Tween Punch(Transform transform, Vector3 by, float seconds, bool isRelative)
    {
        // Must come before the new punch, which would otherwise start from a size in mid-jump and
        // leave the transform too big or too small. It is given only the transform, so it is not
        // limited to punches.
        Tweens.CompleteAll(transform);
        var punch = Tweens.Punch(transform, by, seconds);
        return isRelative ? punch.Relative() : punch;
    }
}
