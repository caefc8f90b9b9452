namespace Engine;

/// <summary>Shows a mesh at the place of its object.</summary>
public class MeshRenderer : Renderer
{
    private Material? sharedMaterial;
    private Material? ownMaterial;
    private ShaderValues? values;

    [Authored]
    public Mesh? Mesh { get; set; }

    /// <summary>The material that other renderers may use as well.</summary>
    [Authored]
    public Material? SharedMaterial
    {
        get => ownMaterial ?? sharedMaterial;
        set => (sharedMaterial, ownMaterial) = (value, null);
    }

    /// <summary>A copy that belongs to this renderer alone, made at the first access. One that is set is shared until then.</summary>
    public Material Material
    {
        get => ownMaterial ??= new Material(sharedMaterial ?? throw new InvalidOperationException($"{this} has no material"));
        set => SharedMaterial = value;
    }

    /// <summary>Values for this renderer alone, which need no material of its own.</summary>
    public ShaderValues Values => values ??= new ShaderValues();

    internal bool HasValues => values != null;

    /// <summary>Shows it together with its neighbours, as long as it exists.</summary>
    internal StillMesh? Batch { get; set; }

    /// <summary>The box around it in the world.</summary>
    public virtual Bounds WorldBounds => Mesh == null ? new Bounds(Transform.Position, Transform.Position) : Mesh.Bounds.Transformed(Transform.LocalToWorld);

    protected internal override void Collect(DrawList list)
    {
        if (list.Wants(still: false) && !Batch.Exists() && Mesh != null && SharedMaterial is { } material)
            list.Add(Mesh, material, Transform.LocalToWorld, WorldBounds, values);
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Batch?.MarkChanged();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        Batch?.MarkChanged();
    }

    protected internal override void OnDestroy()
    {
        if (ownMaterial != null)
            Objects.Destroy(ownMaterial);
    }
}
