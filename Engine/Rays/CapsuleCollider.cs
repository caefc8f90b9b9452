using System.Numerics;

namespace Engine;

/// <summary>A round bar along the object's y axis.</summary>
public sealed class CapsuleCollider : Collider
{
    [Authored]
    public float Radius { get; set; } = 0.5f;

    /// <summary>From tip to tip, both round ends included.</summary>
    [Authored]
    public float Height { get; set; } = 2;

    internal override float Enter(Ray ray)
    {
        var radius = Radius * LargestScale();
        var reach = new Vector3(0, Math.Max(Height / 2 - Radius, 0), 0);
        var low = Transform.TransformPoint(Center - reach);
        var high = Transform.TransformPoint(Center + reach);

        var nearest = Nearer(EnterBall(ray, low, radius), EnterBall(ray, high, radius));
        var axis = Vector.Normalized(high - low);
        return axis == Vector3.Zero || nearest == 0 ? nearest : Nearer(nearest, EnterSide(ray, low, axis, Vector3.Distance(low, high), radius));
    }

    private static float Nearer(float a, float b) => a < 0 ? b : b < 0 ? a : Math.Min(a, b);

    /// <summary>Meets the bar between its two ends: seen along its axis it is a circle.</summary>
    private static float EnterSide(Ray ray, Vector3 low, Vector3 axis, float length, float radius)
    {
        var from = ray.Origin - low;
        var across = from - axis * Vector3.Dot(from, axis);
        var speed = ray.Direction - axis * Vector3.Dot(ray.Direction, axis);
        var a = speed.LengthSquared();
        var b = Vector3.Dot(across, speed);
        var c = across.LengthSquared() - radius * radius;
        var root = b * b - a * c;
        var distance = c <= 0 ? 0 : a < 1e-8f || root < 0 ? -1 : (-b - MathF.Sqrt(root)) / a;
        var height = Vector3.Dot(from + ray.Direction * distance, axis);
        return distance >= 0 && height >= 0 && height <= length ? distance : -1;
    }
}
