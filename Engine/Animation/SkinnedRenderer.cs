using System.Numerics;

namespace Engine;

/// <summary>Shows a mesh that bends with its bones.</summary>
public sealed class SkinnedRenderer : MeshRenderer
{
    private static readonly int BonesId = Shader.Id("bones");

    private Vector4[] rows = [];
    private int posedFor = -1;

    /// <summary>In the order in which the mesh counts them.</summary>
    [Authored]
    public Transform[] Bones { get; set; } = [];

    /// <summary>The bone that carries the bounds; none means the renderer's own object.</summary>
    [Authored]
    public Transform? RootBone { get; set; }

    /// <summary>Gives <see cref="MiddleMesh"/> its outline, and takes the place of the mesh at the lowest quality.</summary>
    [Authored]
    public Mesh? LeanMesh { get; set; }

    /// <summary>Throws the shadow. Where the processor draws, a mesh this coarse saves a tenth of the main thread's work in a fight.</summary>
    [Authored]
    public Mesh? ShadowMesh { get; set; }

    /// <summary>
    /// Takes the place of the mesh where the processor draws: there the number of triangles decides, and this one saves a
    /// fifth of a fight's frame. From near the difference would show.
    /// </summary>
    [Authored]
    public Mesh? MiddleMesh { get; set; }

    public override Bounds WorldBounds => RootBone == null || Mesh == null ? base.WorldBounds : Mesh.Bounds.Transformed(RootBone.LocalToWorld);

    protected internal override void Collect(DrawList list)
    {
        var mesh = MeshFor(list);
        if (!list.Wants(still: false) || mesh == null || SharedMaterial is not { } material)
            return;

        if (posedFor != SceneRenderer.Pictures)
            Pose(mesh.GetBindPoses());
        list.Add(mesh, material, Transform.LocalToWorld, WorldBounds, Values, mesh == MiddleMesh ? LeanMesh : null);
    }

    private Mesh? MeshFor(DrawList list) =>
        list.ForShadow ? ShadowMesh ?? Mesh
        : !Quality.Current.Outlines ? LeanMesh ?? Mesh
        : GraphicsDevice.Current.IsSoftware && !list.IsCloseUp(Transform.Position) ? MiddleMesh ?? Mesh
        : Mesh;

    /// <summary>Tells the shader where each bone has gone since the mesh was made: three rows of its matrix each.</summary>
    private void Pose(ReadOnlySpan<Matrix4x4> bindPoses)
    {
        posedFor = SceneRenderer.Pictures;
        if (rows.Length != Bones.Length * 3)
            Values.Set(BonesId, rows = new Vector4[Bones.Length * 3]);

        for (var i = 0; i < Bones.Length; i++)
        {
            var bone = bindPoses[i] * Bones[i].LocalToWorld;
            rows[i * 3] = new Vector4(bone.M11, bone.M21, bone.M31, bone.M41);
            rows[i * 3 + 1] = new Vector4(bone.M12, bone.M22, bone.M32, bone.M42);
            rows[i * 3 + 2] = new Vector4(bone.M13, bone.M23, bone.M33, bone.M43);
        }
    }
}
