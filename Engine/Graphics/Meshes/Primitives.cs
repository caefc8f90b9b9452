using System.Numerics;

namespace Engine;

public enum PrimitiveShape
{
    /// <summary>One unit across.</summary>
    Sphere,

    /// <summary>Two units high and one across, as the next one.</summary>
    Capsule,

    Cylinder,

    /// <summary>One unit along each edge.</summary>
    Cube,

    /// <summary>Lies flat and is ten units long and wide.</summary>
    Plane,

    /// <summary>One unit long and high. It is seen by whoever looks forward.</summary>
    Quad,
}

/// <summary>Makes simple bodies, for whoever needs something to see before there is a model.</summary>
public static class Primitives
{
    public static MeshRenderer Create(PrimitiveShape shape)
    {
        var renderer = new SceneObject($"{shape}").Add<MeshRenderer>();
        renderer.Mesh = MeshOf(shape);
        renderer.Mesh.Name = renderer.Object.Name;
        renderer.SharedMaterial = new Material(Shader.Find("Lit")!);
        return renderer;
    }

    private static Mesh MeshOf(PrimitiveShape shape)
    {
        var body = new Body();
        switch (shape)
        {
            case PrimitiveShape.Sphere:
                body.Turn([.. Arc(0, 180, height: 0)]);
                break;
            case PrimitiveShape.Capsule:
                body.Turn([.. Arc(0, 90, height: 0.5f), .. Arc(90, 180, height: -0.5f)]);
                break;
            case PrimitiveShape.Cylinder:
                var (top, side) = (new Vector2(0.5f, 1), new Vector2(0.5f, -1));
                body.Turn((Vector2.UnitY, Vector2.UnitY), (top, Vector2.UnitY));
                body.Turn((top, Vector2.UnitX), (side, Vector2.UnitX));
                body.Turn((side, -Vector2.UnitY), (-Vector2.UnitY, -Vector2.UnitY));
                break;
            case PrimitiveShape.Cube:
                Vector3[] axes = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];
                for (var i = 0; i < axes.Length; i++)
                {
                    var (right, up) = (axes[i], axes[(i + 1) % axes.Length]);
                    body.AddFace(right, up, distance: 0.5f);
                    body.AddFace(up, right, distance: 0.5f);
                }
                break;
            case PrimitiveShape.Plane:
                body.AddFace(Vector3.UnitX * 10, Vector3.UnitZ * 10, distance: 0);
                break;
            default:
                body.AddFace(Vector3.UnitX, Vector3.UnitY, distance: 0);
                break;
        }
        return body.ToMesh();
    }

    /// <summary>A part of a circle, one unit across, in degrees from its top.</summary>
    private static IEnumerable<(Vector2 Point, Vector2 Normal)> Arc(int from, int to, float height)
    {
        for (var degrees = from; degrees <= to; degrees += 15)
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            yield return (new Vector2(sin / 2, cos / 2 + height), new Vector2(sin, cos));
        }
    }

    /// <summary>Collects squares, whose corners run clockwise for those who see them.</summary>
    private sealed class Body
    {
        private const int Sides = 24;

        private readonly List<Vector3> vertices = [];
        private readonly List<Vector3> normals = [];
        private readonly List<int> indices = [];

        public void AddFace(Vector3 right, Vector3 up, float distance)
        {
            var normal = Vector3.Normalize(Vector3.Cross(up, right));
            var corner = normal * distance - (right + up) / 2;
            AddSquare(vertices.Count, vertices.Count + 1, vertices.Count + 2, vertices.Count + 3);
            vertices.AddRange([corner, corner + up, corner + up + right, corner + right]);
            normals.AddRange([normal, normal, normal, normal]);
        }

        /// <summary>Turns an outline around the upright axis. It runs from the top to the bottom.</summary>
        public void Turn(params (Vector2 Point, Vector2 Normal)[] outline)
        {
            for (var side = 0; side <= Sides; side++)
            {
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / Sides);
                for (var i = 0; i < outline.Length; i++)
                {
                    var next = vertices.Count + outline.Length;
                    if (side < Sides && i > 0)
                        AddSquare(vertices.Count, vertices.Count - 1, next - 1, next);
                    vertices.Add(Around(outline[i].Point));
                    normals.Add(Around(outline[i].Normal));
                }

                Vector3 Around(Vector2 v) => new(v.X * cos, v.Y, v.X * sin);
            }
        }

        public Mesh ToMesh()
        {
            var mesh = new Mesh();
            mesh.SetVertices([.. vertices]);
            mesh.SetNormals([.. normals]);
            mesh.SetIndices([.. indices]);
            mesh.Upload();
            return mesh;
        }

        private void AddSquare(int lowerLeft, int upperLeft, int upperRight, int lowerRight) =>
            indices.AddRange([lowerLeft, upperLeft, upperRight, lowerLeft, upperRight, lowerRight]);
    }
}
