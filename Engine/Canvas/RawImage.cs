namespace Engine;

/// <summary>Shows a texture, such as the picture of a camera.</summary>
public sealed class RawImage : Graphic
{
    private Texture? texture;
    private Rect uv = new(0, 0, 1, 1);

    [Authored]
    public Texture? Texture
    {
        get => texture;
        set => Change(ref texture, value);
    }

    /// <summary>The part of the texture that is shown.</summary>
    [Authored]
    public Rect Uv
    {
        get => uv;
        set => Change(ref uv, value);
    }

    internal override Texture? MainTexture => texture;

    public override void Build(MeshBuilder m) => m.AddQuad(PixelRect, uv, Color);
}
