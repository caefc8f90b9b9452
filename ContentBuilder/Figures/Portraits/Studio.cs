using System.Numerics;

namespace ContentBuilder;

/// <summary>The light in which pictures of figures are taken, in linear colours, and where the camera stands.</summary>
internal sealed record Studio(Vector3 Eye, Matrix4x4 View)
{
    private const float FieldOfView = 22;

    public static readonly Vector3 TowardsKey = Vector3.Normalize(new Vector3(0.5f, 0.75f, 0.62f));
    public static readonly Vector3 KeyColor = new(1.25f, 1.1f, 0.9f);
    public static readonly Vector3 SkyColor = new(0.42f, 0.5f, 0.72f);
    public static readonly Vector3 GroundColor = new(0.36f, 0.25f, 0.22f);

    /// <summary>Looks slightly down at a point in front of it, so that <paramref name="span"/> fills the height of the picture.</summary>
    /// <param name="aspect">Width of the picture as a share of its height.</param>
    /// <param name="flat">Without perspective, so that a long row looks the same everywhere.</param>
    public static Studio LookAt(Vector3 target, float span, float aspect, bool flat = false)
    {
        var half = MathF.Tan(float.DegreesToRadians(FieldOfView / 2));
        var distance = flat ? 40 : span / 2 / half;
        var eye = target + Vector3.Normalize(new Vector3(0, 0.16f, 1)) * distance;
        var view = Matrix4x4.CreateLookAtLeftHanded(eye, target, Vector3.UnitY);
        return new Studio(eye, view * (flat
            ? Matrix4x4.CreateOrthographicLeftHanded(span * aspect, span, 1, 100)
            : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(float.DegreesToRadians(FieldOfView), aspect, distance * 0.3f, distance * 3)));
    }
}
