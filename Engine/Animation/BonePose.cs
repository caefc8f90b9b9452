using System.Numerics;

namespace Engine;

/// <summary>What a clip does to one bone, seen from the bone above.</summary>
public struct BonePose
{
    public Quaternion Turn;
    public Vector3 Place;
    public float Size;

    internal static BonePose Lerp(in BonePose a, in BonePose b, float t) => new()
    {
        Turn = Quaternion.Lerp(a.Turn, b.Turn, t),
        Place = Vector3.Lerp(a.Place, b.Place, t),
        Size = float.Lerp(a.Size, b.Size, t),
    };
}
