using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>The light in which pictures of figures are taken, in linear colours, and where the camera stands.</summary>
internal sealed record Studio(Vector3 Eye, Matrix4x4 View)
{
    private const float FieldOfView = 22;

    /// <summary>What is nearer to the camera is not seen, as a share of the way to the target.</summary>
    private const float Nearest = 0.3f;

    public static readonly Vector3 TowardsKey = Vector3.Normalize(new Vector3(0.5f, 0.75f, 0.62f));
    public static readonly Vector3 KeyColor = new(1.25f, 1.1f, 0.9f);
    public static readonly Vector3 SkyColor = new(0.42f, 0.5f, 0.72f);
    public static readonly Vector3 GroundColor = new(0.36f, 0.25f, 0.22f);

    /// <summary>Looks slightly down at a point in front of it, so that <paramref name="span"/> fills the height of the picture.</summary>
    /// <param name="aspect">Width of the picture as a share of its height.</param>
    public static Studio LookAt(Vector3 target, float span, float aspect)
    {
        var half = MathF.Tan(float.DegreesToRadians(FieldOfView / 2));
        var distance = span / 2 / half;
        var eye = target + Vector3.Normalize(new Vector3(0, 0.16f, 1)) * distance;
        var view = Matrix4x4.CreateLookAtLeftHanded(eye, target, Vector3.UnitY);
        return new Studio(eye, view * Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(float.DegreesToRadians(FieldOfView), aspect, distance * Nearest, distance * 3));
    }

    /// <summary>The box around all that is in the picture between two depths.</summary>
    public Bounds Seen(float back, float front)
    {
        Matrix4x4.Invert(View, out var unproject);
        var corners = new List<Vector3>();
        foreach (var (x, y) in new[] { (-1, -1), (-1, 1), (1, -1), (1, 1) })
        {
            var far = Vector4.Transform(new Vector4(x, y, 1, 1), unproject);
            var way = far.AsVector3() / far.W - Eye;
            foreach (var depth in new[] { back, Math.Min(front, Eye.Z * (1 - Nearest)) })
                corners.Add(Eye + way * ((depth - Eye.Z) / way.Z));
        }
        return corners.Select(corner => new Bounds(corner, corner)).Aggregate((all, one) => all.Including(one));
    }
}
