/*
 * Checks each primitive mesh for its size, for triangles that agree with their normals, and for
 * the volume they enclose. A turned or missing triangle changes the summed volume.
 */
using System.Numerics;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class PrimitiveTests
{
    /// <summary>
    /// The capsule is a ball of diameter 1 (π/6) plus a cylinder of height 1 (π/4), together 5π/12.
    /// </summary>
    [Theory]
    [InlineData(PrimitiveShape.Sphere, 1, 1, 1, MathF.PI / 6)]
    [InlineData(PrimitiveShape.Capsule, 1, 2, 1, MathF.PI * 5 / 12)]
    [InlineData(PrimitiveShape.Cylinder, 1, 2, 1, MathF.PI / 2)]
    [InlineData(PrimitiveShape.Cube, 1, 1, 1, 1)]
    [InlineData(PrimitiveShape.Plane, 10, 0, 10, 0)]
    [InlineData(PrimitiveShape.Quad, 1, 1, 0, 0)]
    public void Simple_bodies_are_closed_and_seen_from_outside(PrimitiveShape shape, float width, float height, float depth, float volume)
    {
        using var game = Headless.Start();
        var mesh = Primitives.Create(shape).Mesh!;
        var (corners, normals) = (mesh.GetVertices().ToArray(), mesh.GetNormals().ToArray());

        Assert.True(Vector3.Distance(new Vector3(width, height, depth), mesh.Bounds.Size) < 0.001f);
        // From outside, corners run clockwise: then the space below a surface counts as positive.
        var space = 0f;
        foreach (var triangle in mesh.GetIndices().ToArray().Chunk(3))
        {
            var (a, b, c) = (corners[triangle[0]], corners[triangle[1]], corners[triangle[2]]);
            // Signed volume of the tetrahedron between the origin and this triangle.
            space += Vector3.Dot(a, Vector3.Cross(b, c)) / 6;
            Assert.True(Vector3.Dot(Vector3.Cross(b - a, c - a), normals[triangle[0]]) > -0.00001f);     // at the poles there are some without a surface
        }
        // Flat facets within a round body enclose a little less than it does, so the range is
        // wider below. For plane and quad it shrinks to exactly 0.
        Assert.InRange(space, volume * 0.96f, volume * 1.001f);
    }
}
