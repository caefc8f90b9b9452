using System.Numerics;

namespace Engine;

/// <summary>A simple shape that rays can hit while it is switched on. It moves and grows with its object.</summary>
public abstract class Collider : Component
{
    /// <summary>The middle, seen from the object.</summary>
    [Authored]
    public Vector3 Center { get; set; }

    /// <summary>How far the ray goes before it enters the shape; 0 when it starts inside, negative when it misses.</summary>
    internal abstract float Enter(Ray ray);

    protected internal override void OnEnable() => Rays.Colliders.Add(this);

    protected internal override void OnDisable() => Rays.Colliders.Remove(this);

    /// <summary>How far a ray goes before it enters a ball.</summary>
    private protected static float EnterBall(Ray ray, Vector3 middle, float radius)
    {
        var way = middle - ray.Origin;
        if (way.LengthSquared() <= radius * radius)
            return 0;

        var along = Vector3.Dot(way, ray.Direction);
        var half = radius * radius - (way.LengthSquared() - along * along);
        return along < 0 || half < 0 ? -1 : along - MathF.Sqrt(half);
    }

    /// <summary>How long a unit along each axis of the object is in the world.</summary>
    private protected (float X, float Y, float Z) Scales()
    {
        var at = Transform.LocalToWorld;
        return (new Vector3(at.M11, at.M12, at.M13).Length(), new Vector3(at.M21, at.M22, at.M23).Length(), new Vector3(at.M31, at.M32, at.M33).Length());
    }
}
