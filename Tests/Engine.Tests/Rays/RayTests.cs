/*
 * Checks where rays meet boxes, capsules and spheres, and which colliders count. The tests place,
 * turn and scale one target, or set up two balls on different layers, then cast a ray and compare
 * the hit and its distance. In the tables a distance of -1 means a miss.
 */
using System.Numerics;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class RayTests : IDisposable
{
    private readonly GameRun game = Headless.Start();
    private readonly SceneObject target = new("target");

    public void Dispose() => game.Dispose();

    /// <summary>Boxes and capsules are four units high, lie on their side along the ray and have their middle ten units away.</summary>
    [Theory]
    [InlineData("box", 0.9f, 1.9f, 8)]
    [InlineData("box", 1.1f, 0, -1)]
    [InlineData("box", 0, 2.1f, -1)]
    [InlineData("capsule", 0, 0, 8)]
    [InlineData("capsule", 0.8f, 0, 8.4f)]
    [InlineData("capsule", 0.8f, 0.8f, -1)]
    [InlineData("sphere", 0, 0.8f, 9.4f)]
    [InlineData("sphere", 0.8f, 0.8f, -1)]
    public void A_ray_meets_the_surface_of_turned_and_enlarged_shapes(string shape, float y, float z, float distance)
    {
        Add(shape);
        (target.Transform.Position, target.Transform.Euler, target.Transform.LocalScale) = (new Vector3(10, 0, 0), new Vector3(0, 0, 90), new Vector3(2));

        // The direction is 7 long on purpose: distances must come out in world units all the same.
        Assert.Equal(distance >= 0, Rays.Cast(new Ray(new Vector3(0, y, z), new Vector3(7, 0, 0)), 100, -1, out var hit));
        // After a miss the hit has distance 0, which is what Max makes of -1.
        Assert.Equal(Math.Max(distance, 0), hit.Distance, 0.001f);
        Assert.False(Rays.Cast(new Ray(new Vector3(0, y, z), -Vector3.UnitX), 100, -1, out _));
    }

    /// <summary>The target is three times as high as it is wide, and turned a quarter round.</summary>
    [Theory]
    [InlineData("box", 2.9f, 9.5f)]
    [InlineData("box", 3.1f, -1)]
    [InlineData("capsule", 2.4f, 9.5f)]
    [InlineData("capsule", 3.1f, -1)]
    [InlineData("sphere", 0, 8.5f)]
    public void A_tall_object_has_tall_shapes_that_are_no_wider(string shape, float y, float distance)
    {
        Add(shape);
        (target.Transform.Position, target.Transform.Euler, target.Transform.LocalScale) = (new Vector3(0, 0, 10), new Vector3(0, 90, 0), new Vector3(1, 3, 1));
        Assert.Equal(distance >= 0, Rays.Cast(new Ray(new Vector3(0, y, 0), Vector3.UnitZ), 100, -1, out var hit));
        Assert.Equal(Math.Max(distance, 0), hit.Distance, 0.001f);
    }

    [Theory]
    [InlineData("box")]
    [InlineData("capsule")]
    [InlineData("sphere")]
    public void A_ray_that_starts_inside_hits_at_once(string shape)
    {
        Add(shape);
        foreach (var way in new[] { Vector3.UnitX, Vector3.UnitY, -Vector3.UnitZ })
            Assert.True(Rays.Cast(new Ray(Vector3.Zero, way), 100, -1, out var hit) && hit.Distance == 0, $"{way}");
    }

    [Fact]
    public void Only_shapes_of_the_wanted_layers_within_reach_count_and_the_nearest_comes_first()
    {
        var near = Ball(3, layer: 1);
        var far = Ball(6, layer: 31);
        var ray = new Ray(Vector3.Zero, Vector3.UnitX);

        Assert.Same(near, Hit(100, -1));
        // Layers are bits, and -1 has them all. Layer 31 is the sign bit, so its mask is a
        // negative number and must still work.
        Assert.Same(far, Hit(100, 1 << 31));
        // The far ball begins at 6 - 0.5 = 5.5, just out of reach.
        Assert.Null(Hit(5, 1 << 31));
        Assert.Equal(2, Rays.CastAll(ray, 100, -1, new RayHit[4]));
        // The length of the array limits the count; a second hit without room is left out and does
        // not throw.
        Assert.Equal(1, Rays.CastAll(ray, 100, -1, new RayHit[1]));
        near.Object.SetActive(false);
        Assert.Same(far, Hit(100, -1));

        Collider? Hit(float distance, int layers) => Rays.Cast(ray, distance, layers, out var hit) ? hit.Collider : null;
    }

    private static SphereCollider Ball(float x, int layer)
    {
        var ball = new SceneObject("ball") { Layer = layer }.Add<SphereCollider>();
        ball.Transform.Position = new Vector3(x, 0, 0);
        return ball;
    }

    private void Add(string shape)
    {
        // The box is narrower in x than in y and z, so a turn that was ignored would change the
        // distances.
        if (shape == "box")
            target.Add<BoxCollider>().Size = new Vector3(1, 2, 2);
        else if (shape == "sphere")
            target.Add<SphereCollider>();
        else
            target.Add<CapsuleCollider>();
    }
}
