using System.Numerics;

namespace Engine;

public enum ImageType
{
    /// <summary>Stretched as a whole.</summary>
    Simple,
    /// <summary>Its borders keep their size; the rest stretches.</summary>
    Sliced,
    /// <summary>Shown up to <see cref="Image.FillAmount"/>.</summary>
    Filled,
}

public enum FillMethod
{
    /// <summary>From the left to the right.</summary>
    Horizontal,
    /// <summary>From the bottom up.</summary>
    Vertical,
    /// <summary>Clockwise from the top, like the hand of a clock.</summary>
    Radial,
}

/// <summary>Shows a sprite.</summary>
public class Image : Graphic, IMeasured
{
    private Sprite? sprite, standin;
    [Authored] private ImageType? type;
    private FillMethod fill;
    private float fillAmount = 1;
    private float pixelsPerUnitScale = 1;

    [Authored]
    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (Change(ref sprite, value))
                LayoutPass.MarkChanged(this);
        }
    }

    /// <summary>Until it is set, sprites with borders are sliced and others are simple.</summary>
    public ImageType Type
    {
        get => type ?? (HasBorder ? ImageType.Sliced : ImageType.Simple);
        set => Change(ref type, value);
    }

    [Authored]
    public FillMethod Fill
    {
        get => fill;
        set => Change(ref fill, value);
    }

    /// <summary>From 0 to 1; counts for <see cref="ImageType.Filled"/>.</summary>
    [Authored]
    public float FillAmount
    {
        get => fillAmount;
        set => Change(ref fillAmount, Math.Clamp(value, 0, 1));
    }

    /// <summary>Above 1, borders of sliced images are thinner.</summary>
    [Authored]
    public float PixelsPerUnitScale
    {
        get => pixelsPerUnitScale;
        set => Change(ref pixelsPerUnitScale, value);
    }

    /// <summary>Its rectangle, grown by what the sprite lets hang over.</summary>
    public override Rect PixelRect
    {
        get
        {
            var rect = Rectangle.Rect;
            var over = Shown?.Overhang / pixelsPerUnitScale ?? 0;
            return over == 0 ? rect : new Rect(rect.X - over, rect.Y - over, rect.Width + 2 * over, rect.Height + 2 * over);
        }
    }

    /// <summary>Shown in place of the sprite while a control wants it.</summary>
    internal Sprite? Standin
    {
        get => standin;
        set => Change(ref standin, value);
    }

    internal override Texture? MainTexture => Shown?.Texture;

    internal override float TexelsPerUnit => Shown == null ? 0 : HasBorder ? Shown.Density : Shown.Rect.Height / Math.Max(1, PixelRect.Height);

    /// <summary>The sprite that is drawn now.</summary>
    protected Sprite? Shown => standin ?? sprite;

    private bool HasBorder => Shown != null && Shown.Border != Vector4.Zero;

    /// <summary>Takes over the size in which the sprite was drawn.</summary>
    public void SetNativeSize()
    {
        if (sprite == null)
            return;

        Rectangle.SetSize(Axis.Horizontal, sprite.Size.X);
        Rectangle.SetSize(Axis.Vertical, sprite.Size.Y);
    }

    public override void Build(MeshBuilder m)
    {
        var area = PixelRect;
        var isPartial = Type == ImageType.Filled && fillAmount < 1;
        // Margins may be wider than their parent.
        if ((isPartial && fillAmount == 0) || Rectangle.Rect is { Width: < 0 } or { Height: < 0 })
            return;

        var border = (Shown?.Border ?? default) / pixelsPerUnitScale;
        if (Shown is not { } shown)
            m.AddQuad(isPartial ? Part(area) : area, new Rect(0, 0, 1, 1), Color);
        else if (Type == ImageType.Sliced || (Type == ImageType.Filled && HasBorder && fill != FillMethod.Radial))
            ImageMesh.AddSliced(m, shown, isPartial ? ShortenedTo(area, border) : area, border, Color);
        else if (isPartial && fill == FillMethod.Radial)
            ImageMesh.AddClock(m, area, shown.Uv, fillAmount, Color);
        else
            m.AddQuad(isPartial ? Part(area) : area, isPartial ? Part(shown.Uv) : shown.Uv, Color);
    }

    float IMeasured.Preferred(Axis axis) => sprite == null ? 0 : axis == Axis.Horizontal ? sprite.Size.X : sprite.Size.Y;

    private Rect Part(Rect whole) => fill switch
    {
        FillMethod.Horizontal => whole with { Width = whole.Width * fillAmount },
        FillMethod.Vertical => whole with { Height = whole.Height * fillAmount },
        _ => whole,
    };

    /// <summary>A bar gets shorter and keeps its round end.</summary>
    private Rect ShortenedTo(Rect whole, Vector4 border) => fill == FillMethod.Horizontal
        ? whole with { Width = Math.Max(whole.Width * fillAmount, Math.Min(whole.Width, border.X + border.Z)) }
        : whole with { Height = Math.Max(whole.Height * fillAmount, Math.Min(whole.Height, border.Y + border.W)) };
}
