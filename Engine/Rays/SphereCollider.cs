namespace Engine;

/// <summary>A ball. It stays round: the axis along which its object has grown most decides.</summary>
public sealed class SphereCollider : Collider
{
    [Authored]
    public float Radius { get; set; } = 0.5f;

    internal override float Enter(Ray ray)
    {
        var (x, y, z) = Scales();
        return EnterBall(ray, Transform.TransformPoint(Center), Radius * Math.Max(x, Math.Max(y, z)));
    }
}
