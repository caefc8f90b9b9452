using System.Numerics;

namespace Engine;

/// <summary>A round bar along the object's y axis. It stays round when its object grows more to one side than to another.</summary>
public sealed class CapsuleCollider : Collider
{
    [Authored]
    public float Radius { get; set; } = 0.5f;

    /// <summary>From tip to tip, both round ends included.</summary>
    [Authored]
    public float Height { get; set; } = 2;

    internal override float Enter(Ray ray)
    {
        var (x, y, z) = Scales();
        var radius = Radius * Math.Max(x, z);
        var length = Math.Max(Height * y - 2 * radius, 0);
        var axis = Transform.Up;
        var low = Transform.TransformPoint(Center) - axis * (length / 2);

        var nearest = Nearer(EnterBall(ray, low, radius), EnterBall(ray, low + axis * length, radius));
        return length == 0 || nearest == 0 ? nearest : Nearer(nearest, EnterSide(ray, low, axis, length, radius));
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
