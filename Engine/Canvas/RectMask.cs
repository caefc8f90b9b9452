using System.Numerics;

namespace Engine;

/// <summary>Shows only what lies inside of its rectangle, which must not be turned. On canvases in the world take a <see cref="Mask"/>.</summary>
[Needs(typeof(RectTransform))]
public sealed class RectMask : Component
{
    /// <summary>Over so many units a list fades out at each edge behind which it goes on. So a row that is cut off looks intended.</summary>
    [Authored]
    public float Soft { get; set; } = 12;

    /// <summary>How much a <see cref="ScrollView"/> hides to the left, below, to the right and above.</summary>
    internal Vector4 Hidden { get; set; }

    /// <summary>The width of the fading edges, in units.</summary>
    internal Vector4 Fade => Vector4.Clamp(Hidden, Vector4.Zero, new Vector4(Soft));

    protected internal override void OnEnable() => Canvases.MarkChanged();

    protected internal override void OnDisable() => Canvases.MarkChanged();
}
