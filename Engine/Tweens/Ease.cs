namespace Engine;

/// <summary>How a tween's speed changes on its way. Content files and saved settings know the numbers.</summary>
public enum Ease
{
    /// <summary>The usual one: <see cref="OutQuad"/>.</summary>
    Unset,
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InQuint,
    OutQuint,
    InOutQuint,
    InExpo,
    OutExpo,
    InOutExpo,
    InCirc,
    OutCirc,
    InOutCirc,
    InElastic,
    OutElastic,
    InOutElastic,
    InBack,
    OutBack,
    InOutBack,
    InBounce,
    OutBounce,
    InOutBounce,
    /// <summary>There, back, and there again.</summary>
    Flash,
    /// <summary>As <see cref="Flash"/>, growing stronger.</summary>
    InFlash,
    /// <summary>As <see cref="Flash"/>, growing weaker.</summary>
    OutFlash,
    InOutFlash,
}
