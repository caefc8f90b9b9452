using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>Where a shape stands and how it is turned.</summary>
internal readonly struct Placement
{
    private readonly Vector3 position;
    private readonly Quaternion turn;
    private readonly Vector3 x, y, z;

    public Placement(Vector3 position, Quaternion turn)
    {
        this.position = position;
        this.turn = turn;
        x = Vector3.Transform(Vector3.UnitX, turn);
        y = Vector3.Transform(Vector3.UnitY, turn);
        z = Vector3.Transform(Vector3.UnitZ, turn);
    }

    public PointPack ToLocal(in PointPack points)
    {
        var offset = points + -position;
        return new PointPack(offset.Dot(x), offset.Dot(y), offset.Dot(z));
    }

    /// <summary>The box around a local box of these half sizes.</summary>
    public Bounds BoundsOf(Vector3 half)
    {
        var reach = Vector3.Abs(x * half.X) + Vector3.Abs(y * half.Y) + Vector3.Abs(z * half.Z);
        return new Bounds(position - reach, position + reach);
    }
}
