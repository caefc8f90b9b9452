namespace Engine;

public enum Blend
{
    /// <summary>Covers what lies below.</summary>
    Off,
    /// <summary>Colours are multiplied with their alpha already. This is how all our pictures are stored.</summary>
    Premultiplied,
    Add,
    Multiply,
}

public enum Cull
{
    None,
    Back,
    Front,
}

public enum Stencil
{
    /// <summary>Draws everywhere and leaves the stencil as it is.</summary>
    Off,
    /// <summary>Draws where the stencil has the given level.</summary>
    Inside,
    /// <summary>Draws where the stencil has the given level, and raises it there by one.</summary>
    Raise,
    /// <summary>Draws where the stencil has the given level, and lowers it there by one.</summary>
    Lower,
}

/// <summary>How a draw call treats the pixels that are there already.</summary>
public readonly record struct RenderState(Blend Blend, Cull Cull, bool DepthTest, bool DepthWrite)
{
    public static readonly RenderState Solid = new(Blend.Off, Cull.Back, true, true);
    public static readonly RenderState Screen = new(Blend.Premultiplied, Cull.None, false, false);

    public Stencil Stencil { get; init; }
    public int StencilLevel { get; init; }

    /// <summary>Changes only depths and stencil, for shapes that are masks and not seen themselves.</summary>
    public bool HidesColor { get; init; }
}
