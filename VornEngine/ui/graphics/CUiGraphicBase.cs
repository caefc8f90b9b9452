using Engine;

namespace VornEngine;

/// <summary>Wraps a component of a screen and remembers what it was last set to, so that screens may set it again and again.</summary>
public abstract class CUiGraphicBase
{
    private const float Tolerance = 0.00001f;

    public SceneObject Object { get; private set; } = null!;
    public RectTransform RectTransform { get; private set; } = null!;

    protected static bool IsFloatEqual(float a, float b) => CMath.Abs(a - b) < Tolerance;

    /// <summary>Whatever the opacity.</summary>
    protected static bool IsRGBEqual(Color a, Color b) => IsFloatEqual(a.R, b.R) && IsFloatEqual(a.G, b.G) && IsFloatEqual(a.B, b.B);

    protected void BaseInit(Component component)
    {
        Object = component.Object;
        RectTransform = (RectTransform)component.Transform;
    }
}
