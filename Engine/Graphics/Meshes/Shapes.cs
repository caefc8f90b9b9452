using System.Numerics;

namespace Engine;

public enum Axis
{
    Horizontal,
    Vertical,
}

/// <summary>A rectangle from its lower left corner; y grows upwards.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public Vector2 Size => new(Width, Height);

    public static Rect FromCorners(Vector2 lowerLeft, Vector2 upperRight) => new(lowerLeft.X, lowerLeft.Y, upperRight.X - lowerLeft.X, upperRight.Y - lowerLeft.Y);

    public bool Contains(Vector2 point) => point.X >= X && point.X < Right && point.Y >= Y && point.Y < Top;

    public bool Contains(Rect inner) => inner.X >= X && inner.Right <= Right && inner.Y >= Y && inner.Top <= Top;

    public bool Overlaps(Rect other) => X < other.Right && other.X < Right && Y < other.Top && other.Y < Top;

    /// <summary>The smallest one around both.</summary>
    public Rect Including(Rect other) => FromCorners(
        new Vector2(Math.Min(X, other.X), Math.Min(Y, other.Y)),
        new Vector2(Math.Max(Right, other.Right), Math.Max(Top, other.Top)));

    /// <summary>The part that both share; without one its size is zero.</summary>
    public Rect Intersect(Rect other)
    {
        var x = Math.Max(X, other.X);
        var y = Math.Max(Y, other.Y);
        return new Rect(x, y, Math.Max(0, Math.Min(Right, other.Right) - x), Math.Max(0, Math.Min(Top, other.Top) - y));
    }
}

/// <summary>A box along the axes.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;
    public Vector3 Size => Max - Min;

    public Bounds Including(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public Bounds Including(in Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The box along the axes around this one after it was moved and turned.</summary>
    public Bounds Transformed(in Matrix4x4 matrix)
    {
        var center = Vector3.Transform(Center, matrix);
        var half = Size / 2;
        var reach = Vector3.Abs(new Vector3(matrix.M11, matrix.M12, matrix.M13)) * half.X
            + Vector3.Abs(new Vector3(matrix.M21, matrix.M22, matrix.M23)) * half.Y
            + Vector3.Abs(new Vector3(matrix.M31, matrix.M32, matrix.M33)) * half.Z;
        return new Bounds(center - reach, center + reach);
    }

    /// <summary>Larger by this much on every side.</summary>
    public Bounds Grown(float margin) => new(Min - new Vector3(margin), Max + new Vector3(margin));

    public bool Overlaps(Bounds other) =>
        Min.X <= other.Max.X && other.Min.X <= Max.X && Min.Y <= other.Max.Y && other.Min.Y <= Max.Y && Min.Z <= other.Max.Z && other.Min.Z <= Max.Z;

    /// <summary>0 for a point inside.</summary>
    public float DistanceTo(Vector3 point) => Vector3.Distance(point, Vector3.Clamp(point, Min, Max));
}

public readonly record struct BoundingSphere(Vector3 Center, float Radius);

/// <summary>A half line.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    /// <summary>Its length is always 1, whatever was given.</summary>
    public Vector3 Direction { get; } = Vector.Normalized(Direction);

    public Vector3 At(float distance) => Origin + Direction * distance;
}

/// <summary>Distances kept free inside a rectangle.</summary>
public readonly record struct Padding(float Left, float Right, float Top, float Bottom);

public static class Vector
{
    private const float ShortestDirection = 0.00001f;

    /// <summary>The direction of a vector; zero where it is too short to have one.</summary>
    public static Vector3 Normalized(Vector3 v)
    {
        var length = v.Length();
        return length > ShortestDirection ? v / length : Vector3.Zero;
    }

    public static Vector2 Normalized(Vector2 v)
    {
        var length = v.Length();
        return length > ShortestDirection ? v / length : Vector2.Zero;
    }
}
