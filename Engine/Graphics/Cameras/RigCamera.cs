using System.Numerics;
using VornEngine;

namespace Engine;

/// <summary>
/// Leads a camera from its own object: it follows a point with some delay, and may look at it or shake. The camera gets
/// its place after everything else of the frame has moved.
/// </summary>
public sealed class RigCamera : Component
{
    /// <summary>After the damping time, this part of the way is left.</summary>
    private const float Rest = 0.01f;

    private static readonly LiveList<RigCamera> Live = new();

    static RigCamera() => StaticState.OnRestart(Live.Clear);

    [Authored]
    public Camera Camera { get; set; } = null!;

    [Authored]
    public float FieldOfView { get; set; } = 36;

    /// <summary>Without a point to follow it stays where it is.</summary>
    [Authored]
    public Transform? Follow { get; set; }

    /// <summary>Seconds until it has caught up, to the right, upwards and ahead of itself; 0 follows at once.</summary>
    [Authored]
    public Vector3 Damping { get; set; }

    /// <summary>Looks at the point from behind it; without a body the rig keeps its own rotation.</summary>
    [Authored]
    public ThirdPersonFollow? Body { get; set; }

    [Authored]
    public RigNoise? Noise { get; private set; }

    /// <summary>Replaces the noise that is there.</summary>
    public RigNoise AddNoise() => Noise = new RigNoise();

    public void RemoveNoise() => Noise = null;

    internal static void PlaceAll() => Live.ForEach(static rig => rig.Place());

    protected internal override void OnEnable() => Live.Add(this);

    protected internal override void OnDisable() => Live.Remove(this);

    private void Place()
    {
        if (Follow.Exists())
            Approach(Follow);

        var transform = Transform;
        if (!Camera.Exists())
            return;

        var (offset, shake) = Noise?.Now ?? (Vector3.Zero, Quaternion.Identity);
        Camera.FieldOfView = FieldOfView;
        Camera.Transform.Position = transform.Position + Vector3.Transform(offset, transform.Rotation);
        Camera.Transform.Rotation = transform.Rotation * shake;
    }

    private void Approach(Transform point)
    {
        var transform = Transform;
        if (Body != null)
            transform.Rotation = Rotations.Look(point.Forward);

        var distance = Body?.Distance ?? 0;
        var target = point.Position + point.Right * (distance * (Body?.Aside ?? 0));
        var goal = target - point.Forward * distance;
        var way = Vector3.Transform(goal - transform.Position, Quaternion.Conjugate(transform.Rotation));
        transform.Position += Vector3.Transform(new Vector3(Part(way.X, Damping.X), Part(way.Y, Damping.Y), Part(way.Z, Damping.Z)), transform.Rotation);

        // While it lags behind, the point is not straight ahead.
        if (Body != null && Vector.Normalized(target - transform.Position) is var ahead && ahead != Vector3.Zero)
            transform.Rotation = Rotations.Look(ahead);
    }

    private static float Part(float way, float seconds) => seconds <= 0 ? way : way * (1 - MathF.Pow(Rest, Time.Delta / seconds));
}

/// <summary>Lets a <see cref="RigCamera"/> look at the point that it follows.</summary>
public sealed class ThirdPersonFollow
{
    /// <summary>How far behind the point it stands.</summary>
    [Authored]
    public float Distance { get; set; } = 5;

    /// <summary>How far to the right of the point it looks, as a part of the distance. So the point keeps its place in the picture.</summary>
    [Authored]
    public float Aside { get; set; }
}
