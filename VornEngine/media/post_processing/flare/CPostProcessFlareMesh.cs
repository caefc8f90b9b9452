/*
 * Builds one quad for each element of a kind and moves them on every Update. The constructor fixes
 * the number of quads, their atlas areas and their triangles; Update rewrites only positions and
 * colours. Positions are relative to the sun and turned by the inverse of the rotation that
 * CPostProcessFlare draws with, so its matrix brings them back to world directions.
 */
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Where the sun and the lens are in one picture.</summary>
public struct SPostProcessFlareProjection
{
    public Quaternion RotationSun, RotationCamera;
    public Vector3 Projection, Distortion;
    public Color Tint;
    public float SphericalDelta, SphericalAlpha, SunDistance, Alpha, Scale;
}

/// <summary>All reflections of one kind, as quads that move with the sun.</summary>
public sealed class CPostProcessFlareMesh
{
    private const int Corners = 4;
    private const float NearestToSun = 3;

    /// <summary>
    /// GetElements builds a new array, so later changes to the setup don't reach this mesh.
    /// </summary>
    private readonly CPostProcessFlareSetup.SElement[] elements;
    private readonly Vector3[] vertices;
    private readonly Color32[] colors;

    public CPostProcessFlareMesh(CPostProcessFlare controller, EPostProcessFlareType type)
    {
        Type = type;
        elements = controller.Setup.GetElements(type);
        vertices = new Vector3[elements.Length * Corners];
        colors = new Color32[vertices.Length];
        Array.Fill(colors, new Color32(255, 255, 255));
        var uvs = new Vector2[vertices.Length];
        var indices = new List<int>();
        for (var i = 0; i < elements.Length; i++)
        {
            var area = controller.Atlas.GetCoordinates(elements[i].Index);
            var j = i * Corners;
            (uvs[j], uvs[j + 1], uvs[j + 2], uvs[j + 3]) = (new(area.Right, area.Top), new(area.X, area.Y), new(area.Right, area.Y), new(area.X, area.Top));
            // Both triangles share the diagonal from corner 0 to corner 1. Place has to fill the
            // corners in the order of the uvs: upper right, lower left, lower right, upper left.
            indices.AddRange([j, j + 1, j + 2, j, j + 3, j + 1]);
        }
        Mesh = new Mesh { Dynamic = true };
        Mesh.SetVertices(vertices);
        Mesh.SetColors(colors);
        Mesh.SetUv(0, uvs);
        Mesh.SetIndices([.. indices]);
        Mesh.Upload();
    }

    public EPostProcessFlareType Type { get; }
    public Mesh Mesh { get; }

    public void Update(in SPostProcessFlareProjection projection)
    {
        for (var i = 0; i < elements.Length; i++)
        {
            ref readonly var element = ref elements[i];
            var distance = MathF.Max(element.Distance, NearestToSun);
            // Distance is in percent: 50 with a SunDistance of 100 lies 50 units from the sun,
            // before the offset is added.
            var onWay = Vector3.Transform(element.Offset + projection.Projection * (distance * projection.SunDistance * 0.01f), projection.RotationSun);
            // The right factor turns first: from the camera's axes to the world, then into the
            // space of the mesh.
            var aside = Vector3.Transform(projection.Distortion * (0.01f * distance), projection.RotationSun * projection.RotationCamera);
            var angle = element.Rotation * MathF.PI / 180 + (element.SphericalRotation ? projection.SphericalDelta : 0);
            Place(i * Corners, onWay + aside, element.Scale * projection.Scale, angle);

            var tint = element.Tint * projection.Tint;
            Color32 color = tint with { A = tint.A * projection.Alpha * (element.SphericalRotation ? projection.SphericalAlpha : 1) };
            colors.AsSpan(i * Corners, Corners).Fill(color);
        }
        Mesh.SetVertices(vertices);
        Mesh.SetColors(colors);
        Mesh.Upload();
    }

    public void Destroy() => Objects.Destroy(Mesh);

    private void Place(int first, Vector3 at, Vector2 size, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        // Size counts from the middle to the edge: (1, 2) at angle 0 puts the first corner at (1,
        // 2) from the middle, in a quad 2 wide and 4 high.
        Vector3 right = new(cos * size.X, sin * size.X, 0), up = new(-sin * size.Y, cos * size.Y, 0);
        vertices[first] = at + right + up;
        vertices[first + 1] = at - right - up;
        vertices[first + 2] = at + right - up;
        vertices[first + 3] = at - right + up;
    }
}
