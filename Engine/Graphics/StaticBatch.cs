using System.Numerics;

namespace Engine;

/// <summary>Joins meshes that never move into few large ones, so that they need fewer draw calls and count as still scenery.</summary>
public static class StaticBatch
{
    /// <summary>
    /// Joins the meshes of these objects and of all below them, one for each material. The objects stay; the root shows
    /// them from now on, as long as it is active. Meshes without readable vertices are left as they are.
    /// </summary>
    public static void Combine(SceneObject[] objects, SceneObject root)
    {
        var renderers = objects.SelectMany(o => o.GetAllInChildren<MeshRenderer>()).Distinct()
            .Where(renderer => renderer is { IsCombined: false, Enabled: true, Mesh.VertexCount: > 0, SharedMaterial: not null } && renderer.GetType() == typeof(MeshRenderer));
        foreach (var group in renderers.GroupBy(renderer => (renderer.SharedMaterial!, renderer.CastsShadow, renderer.Object.Layer)).ToList())
        {
            var (material, castsShadow, layer) = group.Key;
            var batch = new SceneObject($"Batch of {material.Name}", root.Transform) { Layer = layer };
            var joined = batch.Add<StillMesh>();
            (joined.Mesh, joined.SharedMaterial, joined.CastsShadow) = (Join([.. group]), material, castsShadow);
            foreach (var renderer in group)
                renderer.IsCombined = true;
        }
    }

    private static Mesh Join(List<MeshRenderer> renderers)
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
            var first = vertices.Count;
            foreach (var vertex in mesh.GetVertices())
                vertices.Add(Vector3.Transform(vertex, place));
            foreach (var normal in mesh.GetNormals())
                normals.Add(Vector.Normalized(Vector3.TransformNormal(normal, place)));
            colors.AddRange(mesh.GetColors());
            uv.AddRange(mesh.GetUv(0));
            foreach (var index in mesh.GetIndices())
                indices.Add(first + index);

            // What one mesh lacks and another one has is filled up.
            Fill(normals, Vector3.UnitY);
            Fill(colors, new Color32(255, 255, 255));
            Fill(uv, Vector2.Zero);
        }

        var joined = new Mesh { Name = "Joined" };
        joined.SetVertices(vertices.ToArray());
        joined.SetNormals(normals.ToArray());
        joined.SetColors(colors.ToArray());
        joined.SetUv(0, uv.ToArray());
        joined.SetIndices(indices.ToArray());
        joined.Upload(keepReadable: false);
        return joined;

        void Fill<T>(List<T> values, T with)
        {
            while (values.Count < vertices.Count)
                values.Add(with);
        }
    }
}

/// <summary>A mesh that never moves.</summary>
internal sealed class StillMesh : MeshRenderer
{
    protected internal override void Collect(DrawList list)
    {
        if (list.Still != false && Mesh != null && SharedMaterial is { } material)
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
}
