namespace Engine;

public sealed class SphereCollider : Collider
{
    [Authored]
    public float Radius { get; set; } = 0.5f;

    internal override float Enter(Ray ray) => EnterBall(ray, Transform.TransformPoint(Center), Radius * LargestScale());
}
