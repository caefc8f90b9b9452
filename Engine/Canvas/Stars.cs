using System.Numerics;

namespace Engine;

/// <summary>A row of equal symbols of which the first few are lit, for ranks and ratings. Both sprites lie in one atlas.</summary>
public sealed class Stars : Graphic, IMeasured
{
    private Sprite? lit, unlit;
    private int count, total;
    private float symbolSize = 20, step = 18;

    [Authored]
    public Sprite? Lit
    {
        get => lit;
        set => Change(ref lit, value);
    }

    /// <summary>Stands in the places that are not lit; without it they stay free.</summary>
    [Authored]
    public Sprite? Unlit
    {
        get => unlit;
        set => Change(ref unlit, value);
    }

    [Authored]
    public int Count
    {
        get => count;
        set
        {
            if (Change(ref count, value))
                LayoutPass.MarkChanged(this);
        }
    }

    [Authored]
    public int Total
    {
        get => total;
        set
        {
            if (Change(ref total, value))
                LayoutPass.MarkChanged(this);
        }
    }

    [Authored]
    public float SymbolSize
    {
        get => symbolSize;
        set => Change(ref symbolSize, value);
    }

    /// <summary>From one symbol to the next; less than the size lets them overlap.</summary>
    [Authored]
    public float Step
    {
        get => step;
        set => Change(ref step, value);
    }

    internal override Texture? MainTexture => (lit ?? unlit)?.Texture;

    internal override float TexelsPerUnit => (lit ?? unlit)?.Rect.Height / symbolSize ?? 0;

    private float Width => step * Math.Max(0, Math.Max(count, total) - 1) + symbolSize;

    public override void Build(MeshBuilder m)
    {
        var at = Rectangle.Rect.Center - new Vector2(Width, symbolSize) / 2;
        for (var i = 0; i < Math.Max(count, total); i++)
        {
            if ((i < count ? lit : unlit) is { } sprite)
                m.AddQuad(new Rect(at.X + i * step, at.Y, symbolSize, symbolSize), sprite.Uv, Color);
        }
    }

    float IMeasured.Preferred(Axis axis) => axis == Axis.Horizontal ? Width : symbolSize;
}
