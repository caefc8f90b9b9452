using System.Numerics;

namespace VornEngine;

public static class CVector2Extensions
{
    public static readonly Vector2 Up = CVector2.up;
    public static readonly Vector2 Down = CVector2.down;
    public static readonly Vector2 Left = CVector2.left;
    public static readonly Vector2 Right = CVector2.right;
    public static readonly Vector2 Zero = CVector2.zero;
    public static readonly Vector2 One = CVector2.one;

    /// <summary>A place on the map as a place on the ground.</summary>
    public static Vector3 ToVector3XZ(this Vector2 source) => new(source.X, 0, source.Y);
}

public static class CVector3Extensions
{
    public static readonly Vector3 Zero = CVector3.zero;
    public static readonly Vector3 One = CVector3.one;
    public static readonly Vector3 Up = CVector3.up;
    public static readonly Vector3 Right = CVector3.right;

    /// <summary>A place on the ground as a place on the map.</summary>
    public static Vector2 ToVector2FromXZ(this Vector3 source) => new(source.X, source.Z);

    /// <summary>Moves on the ground and keeps the height.</summary>
    public static Vector3 UpdateXZOnly(this Vector3 source, Vector3 newXZDimensionsInVector3) => newXZDimensionsInVector3 with { Y = source.Y };

    /// <summary>The cell of a grid on the ground. Cells are numbered towards zero.</summary>
    public static Vector3 ToGridPositionXZ(this Vector3 source, int gridSize = 1) =>
        new(CMath.FloorToInt(source.X) / gridSize, source.Y, CMath.FloorToInt(source.Z) / gridSize);

    /// <inheritdoc cref="ToGridPositionXZ"/>
    public static Vector3 ToGridPositionXZ_YZero(this Vector3 source, int gridSize = 1) => source.ToGridPositionXZ(gridSize) with { Y = 0 };
}
