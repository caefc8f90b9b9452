/*
 * Draws the enabled ones among many renderers as a single mesh with vertices in world space. Join
 * takes over the parts and builds the first mesh. Later, a part that is enabled or disabled calls
 * MarkChanged, and the next Collect for still things rebuilds the mesh if the set of enabled parts
 * differs. Places are read only while building, so moving a part does not move its picture.
 */
using System.Numerics;

namespace Engine;

/// <summary>Many renderers that never move, joined into one mesh.</summary>
internal sealed class StillMesh : MeshRenderer
{
    private MeshRenderer[] parts = [];
    private MeshRenderer[] joined = [];
    private bool isChanged;

    public void Join(MeshRenderer[] renderers)
    {
        parts = renderers;
        // While its batch exists, a part no longer adds itself to a draw list; otherwise it would
        // be drawn twice.
        foreach (var part in parts)
            part.Batch = this;
        Refresh();
    }

    /// <summary>A part was switched on or off. The mesh follows when it is drawn next.</summary>
    public void MarkChanged()
    {
        // Only a flag, so switching off a hundred parts between two draws costs one rebuild.
        isChanged = true;
        SceneRenderer.StillVersion++;
    }

    protected internal override void Collect(DrawList list)
    {
        if (!list.Wants(still: true))
            return;
        if (isChanged)
            Refresh();
        if (Mesh != null && SharedMaterial is { } material)
            list.Add(Mesh, material, Matrix4x4.Identity, Mesh.Bounds);
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        SceneRenderer.StillVersion++;
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        SceneRenderer.StillVersion++;
    }

    protected internal override void OnDestroy() => Objects.Destroy(Mesh);

    /// <summary>Often all parts come and go with the root, and the mesh can stay as it is.</summary>
    private void Refresh()
    {
        isChanged = false;
        var seen = Array.FindAll(parts, part => part.IsActiveAndEnabled);
        if (seen.AsSpan().SequenceEqual(joined))
            return;

        joined = seen;
        Objects.Destroy(Mesh);
        // With no part enabled the mesh is null, and Collect adds nothing.
        Mesh = seen.Length == 0 ? null : Join(seen, new Mesh { Name = "Joined" });
    }

    private static Mesh Join(MeshRenderer[] renderers, Mesh into)
    {
        var vertices = new List<Vector3>();
        var normals = new List<Vector3>();
        var colors = new List<Color32>();
        var uv = new List<Vector2>();
        var indices = new List<int>();
        foreach (var renderer in renderers)
        {
            var mesh = renderer.Mesh!;
            var place = renderer.Transform.LocalToWorld;
            // Must run before the vertices are added, because their count so far is the offset:
            // after 24 vertices, index 0 becomes 24.
            AddTriangles(mesh.GetIndices(), vertices.Count, isMirrored: place.GetDeterminant() < 0);
            foreach (var vertex in mesh.GetVertices())
                vertices.Add(Vector3.Transform(vertex, place));
            // Scale in the matrix changes the length of a normal, so it is normalized again.
            foreach (var normal in mesh.GetNormals())
                normals.Add(Vector.Normalized(Vector3.TransformNormal(normal, place)));
            colors.AddRange(mesh.GetColors());
            uv.AddRange(mesh.GetUv(0));

            // What one mesh lacks and another one has is filled up.
            Fill(normals, Vector3.UnitY);
            Fill(colors, new Color32(255, 255, 255));
            Fill(uv, Vector2.Zero);
        }

        into.SetVertices(vertices.ToArray());
        into.SetNormals(normals.ToArray());
        into.SetColors(colors.ToArray());
        into.SetUv(0, uv.ToArray());
        into.SetIndices(indices.ToArray());
        into.Upload(keepReadable: false);
        return into;

        void AddTriangles(ReadOnlySpan<int> corners, int first, bool isMirrored)
        {
            // Mirroring reverses the winding, so the last two corners swap to keep the front in
            // front: with first = 100, corners 0, 1, 2 become 100, 102, 101.
            for (var i = 0; i < corners.Length; i += 3)
                indices.AddRange([first + corners[i], first + corners[isMirrored ? i + 2 : i + 1], first + corners[isMirrored ? i + 1 : i + 2]]);
        }

        void Fill<T>(List<T> values, T with)
        {
            // Runs after each mesh, so that the next one's values start at the same index as its
            // vertices.
            while (values.Count < vertices.Count)
                values.Add(with);
        }
    }
}
