/*
 * Turns a part of a tween's time, 0 to 1, into a part of its way. At answers the special cases,
 * then computes a family and one of three variants from the number of the Ease, so the members of
 * Ease and Family must keep the same order. Only the in curve of a family is written out; Out
 * mirrors it, and in-out joins the two at half time.
 */
namespace Engine;

/// <summary>The curves behind <see cref="Ease"/>: how much of the way is done after a part of the time.</summary>
internal static class EaseCurve
{
    private const int CurvesPerFamily = 3;
    private const int FlashIndex = (int)Family.Flash * CurvesPerFamily;
    private const float Overshoot = 1.70158f;
    private const float ElasticPeriod = 0.3f;

    public static float At(Ease ease, float t)
    {
        switch (ease)
        {
            case Ease.Unset:
                return Out(Family.Quad, t);
            case Ease.Linear:
                return t;
            case Ease.Flash:
                return ThereAndBack(t);
        }

        // Each family has its curves in the order in, out, in-out.
        var index = ease > Ease.Flash ? ease - Ease.InFlash + FlashIndex : ease - Ease.InSine;
        // OutCubic lies 7 after InSine: 7 / 3 = 2 is Cubic and 7 % 3 = 1 is out. Flash itself
        // belongs to no group of three, so OutFlash counts from FlashIndex: 30 + 1 gives family
        // 10, out.
        var family = (Family)(index / CurvesPerFamily);
        return (index % CurvesPerFamily) switch
        {
            0 => In(family, t),
            1 => Out(family, t),
            _ => t < 0.5f ? In(family, t * 2) / 2 : 0.5f + Out(family, t * 2 - 1) / 2,
        };
    }

    private enum Family
    {
        Sine,
        Quad,
        Cubic,
        Quart,
        Quint,
        Expo,
        Circ,
        Elastic,
        Back,
        Bounce,
        Flash,
    }

    /// <summary>
    /// The in curve backwards and upside down: Quad at 0.25 gives 1 - 0.75 * 0.75 = 0.4375.
    /// </summary>
    private static float Out(Family family, float t) => 1 - In(family, 1 - t);

    private static float In(Family family, float t) => family switch
    {
        Family.Sine => 1 - MathF.Cos(t * MathF.PI / 2),
        Family.Quad => t * t,
        Family.Cubic => t * t * t,
        Family.Quart => t * t * t * t,
        Family.Quint => t * t * t * t * t,
        Family.Expo => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        Family.Circ => 1 - MathF.Sqrt(1 - t * t),
        Family.Elastic => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - ElasticPeriod / 4) * 2 * MathF.PI / ElasticPeriod),
        Family.Back => t * t * ((Overshoot + 1) * t - Overshoot),
        Family.Bounce => 1 - BounceOut(1 - t),
        _ => ThereAndBack(t) * t,
    };

    /// <summary>Four parabolas, each a quarter as high above the end as the one before.</summary>
    private static float BounceOut(float t)
    {
        // 2.75 squared is 7.5625, so the first parabola reaches 1 at 1 / 2.75.
        const float steepness = 7.5625f, parts = 2.75f;
        var (middle, rest) = t switch
        {
            < 1 / parts => (0f, 0f),
            < 2 / parts => (1.5f / parts, 0.75f),
            < 2.5f / parts => (2.25f / parts, 0.9375f),
            _ => (2.625f / parts, 0.984375f),
        };
        return steepness * (t - middle) * (t - middle) + rest;
    }

    /// <summary>And there again.</summary>
    private static float ThereAndBack(float t) => t >= 1 ? 1 : 1 - MathF.Abs(1 - t * 3 % 2);
}
