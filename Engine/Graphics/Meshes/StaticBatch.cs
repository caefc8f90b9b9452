namespace Engine;

/// <summary>Joins meshes that never move into few large ones, so that they need fewer draw calls and count as still scenery.</summary>
public static class StaticBatch
{
    /// <summary>
    /// Joins the meshes of these objects and of all below them, one for each material. The objects stay; the root shows
    /// them from now on, as long as it is active. One that is switched off or destroyed later disappears. Meshes without
    /// readable vertices and those with values of their own are left as they are.
    /// </summary>
    public static void Combine(SceneObject[] objects, SceneObject root)
    {
        var renderers = objects.SelectMany(o => o.GetAllInChildren<MeshRenderer>()).Distinct().Where(CanJoin);
        foreach (var group in renderers.GroupBy(renderer => (renderer.SharedMaterial!, renderer.CastsShadow, renderer.Object.Layer)).ToList())
        {
            var (material, castsShadow, layer) = group.Key;
            var batch = new SceneObject($"Batch of {material.Name}", root.Transform) { Layer = layer }.Add<StillMesh>();
            (batch.SharedMaterial, batch.CastsShadow) = (material, castsShadow);
            batch.Join([.. group]);
        }
    }

    private static bool CanJoin(MeshRenderer renderer) =>
        renderer is { Enabled: true, HasValues: false, Mesh.VertexCount: > 0, SharedMaterial: not null } && renderer.GetType() == typeof(MeshRenderer) && !renderer.Batch.Exists();
}
