namespace Engine;

/// <summary>Something that a canvas draws. Its mesh is built anew only when it or its rectangle has changed.</summary>
[Needs(typeof(RectTransform))]
public abstract class Graphic : Component
{
    private readonly MeshBuilder mesh = new();
    private Color color = Color.White;
    private Material? material;
    private Rect builtFor;
    private bool isDirty = true;
    private Fade fade = new(Color.White);

    [Authored]
    public Color Color
    {
        get => color;
        set => Change(ref color, value);
    }

    [Authored]
    public Material? Material
    {
        get => material;
        set => Change(ref material, value);
    }

    /// <summary>Stops the pointer, even where the picture is clear.</summary>
    [Authored]
    public bool RaycastTarget { get; set; } = true;

    /// <summary>False lets it reach over the masks that it lies in.</summary>
    [Authored]
    public bool Maskable { get; set; } = true;

    /// <summary>The nearest canvas upwards.</summary>
    public Canvas? Canvas => Object.GetInParents<Canvas>();

    public RectTransform Rectangle => (RectTransform)Transform;

    /// <summary>The area that it draws into, in the space of its rectangle.</summary>
    public virtual Rect PixelRect => Rectangle.Rect;

    internal MeshBuilder Mesh => mesh;

    /// <summary>Around all vertices, in the space of the rectangle.</summary>
    internal Rect Bounds { get; private set; }

    /// <summary>The colour that fades have brought it to; it multiplies the vertices' own.</summary>
    internal virtual Color Tint => fade.Now;

    /// <summary>None draws plain colours.</summary>
    internal virtual Texture? MainTexture => null;

    /// <summary>How finely the texture is painted for the size in which it is shown; 0 when that is not known.</summary>
    internal virtual float TexelsPerUnit => 0;

    /// <summary>Letters are drawn from distance fields and not from colours.</summary>
    internal virtual bool HasLetters => false;

    /// <summary>Something else than its own values has made the mesh useless.</summary>
    internal virtual bool IsOutdated => false;

    /// <summary>For how many pixels a unit the mesh was built.</summary>
    internal float PixelsPerUnit { get; private set; } = 1;

    /// <summary>Fades an additional tint, which <see cref="Color"/> does not show. Without <paramref name="withAlpha"/> its alpha stays.</summary>
    public void FadeTo(Color c, float seconds, bool unscaled, bool withAlpha) =>
        fade = fade.To(withAlpha ? c : c.WithAlpha(fade.Now.A), seconds, unscaled);

    /// <summary>The mesh is built anew before the next picture.</summary>
    public void MarkDirty() => isDirty = true;

    public void RebuildNow()
    {
        isDirty = false;
        builtFor = Rectangle.Rect;
        mesh.Clear();
        Build(mesh);
        for (var i = 0; i < Object.Components.Count; i++)
            if (Object.Components[i] is IMeshModifier modifier && Object.Components[i].Enabled)
                modifier.Modify(mesh);
        Bounds = mesh.MeasureBounds();
    }

    /// <summary>Builds the mesh in the space of the rectangle, whose origin is the pivot.</summary>
    public virtual void Build(MeshBuilder m) => m.AddQuad(PixelRect, new Rect(0, 0, 1, 1), color);

    /// <param name="scale">Pixels per unit of the canvas; what stands in the world has none, and its letters are chosen as if a unit were a pixel.</param>
    internal void Refresh(float scale, bool inWorld)
    {
        if (inWorld)
            scale = 1;
        else if (HasLetters)
            scale *= StepOf(Transform.LocalToWorld.GetScale() / scale);
        if (!isDirty && !IsOutdated && builtFor == Rectangle.Rect && PixelsPerUnit == scale)
            return;

        PixelsPerUnit = scale;
        try
        {
            RebuildNow();
        }
        catch (Exception fault)
        {
            EngineLog.Write(fault, this);
        }
    }

    /// <summary>Letters that are shown much larger or smaller than their canvas says are chosen anew, but not at every step of a movement.</summary>
    internal virtual float StepOf(float growth)
    {
        const float step = 1.4f;
        return growth > 0 ? MathF.Pow(step, MathF.Round(MathF.Log(growth, step))) : 1;
    }

    protected internal override void OnEnable() => Canvases.MarkChanged();

    protected internal override void OnDisable() => Canvases.MarkChanged();

    protected bool Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;

        field = value;
        isDirty = true;
        return true;
    }
}
