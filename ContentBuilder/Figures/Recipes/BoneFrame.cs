using System.Numerics;

namespace ContentBuilder;

/// <summary>
/// The coordinates in which parts are described: 1 is the size of the bone, so that a hat fits every
/// head. Frames of right-hand bones mirror those of the left.
/// </summary>
/// <param name="Spin">Angle around Y by which copies of a shape are set apart.</param>
/// <param name="Flipped">The other side of a shape that stands on both sides of its bone.</param>
internal readonly record struct BoneFrame(
    Vector3 Origin, Quaternion Turn, Vector3 Size, bool Mirrored = false, float Spin = 0, bool Flipped = false)
{
    private Quaternion SpinTurn => Quaternion.CreateFromAxisAngle(Vector3.UnitY, Spin);

    public Vector3 ToModel(Vector3 point) =>
        Mirror.If(Mirrored, Origin + Vector3.Transform(Vector3.Transform(Mirror.If(Flipped, point), SpinTurn) * Size, Turn));

    public Vector3 DirectionToModel(Vector3 direction) =>
        Vector3.Normalize(Mirror.If(Mirrored, Vector3.Transform(Mirror.If(Flipped, direction), Turn * SpinTurn)));

    public Placement Place(Vector3 point, Quaternion turn) =>
        new(ToModel(point), Mirror.If(Mirrored, Turn * SpinTurn * Mirror.If(Flipped, turn)));
}
