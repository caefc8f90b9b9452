/*
 * Keeps a text with its format and turns it into quads for a mesh. Setters store values and report
 * changes, while measuring waits until something asks for the layout. Layout sets the text anew
 * when text or format differ from the last measured pair, and Arranged places the letters again
 * when the rectangle's size or the alignment differ too. Build takes the arranged letters, gets
 * their images from GlyphAtlas and adds a layer of quads for each effect. IsOutdated compares what
 * Build noted with the present state.
 */
using System.Numerics;

namespace Engine;

/// <summary>A graphic made of letters. They are drawn up to three times: as a soft shadow, as an outline and as themselves.</summary>
public abstract class TextGraphic(bool hasTags) : Graphic, IMeasured
{
    private readonly TextLayout layout = new();
    /// <summary>
    /// A second layout for SizeOf, so that measuring another text leaves the lines and letters of
    /// the shown one alone.
    /// </summary>
    private TextLayout? probe;
    private string text = "";
    private TextFormat format = new(Font.Standard, 18, 0, 1.25f, 0, false, false, hasTags);
    private Align align = Align.Center;
    private (string, TextFormat)? measured;
    /// <summary>
    /// Area and alignment of the last arrangement; null when the letters must be placed again.
    /// </summary>
    private (Vector2, Align)? arranged;
    private int generation;
    /// <summary>
    /// Null when the last build had no material, so gaining or losing one also counts as a change.
    /// </summary>
    private int? builtLook;
    private bool waitsForLetters;

    [Authored]
    public string Text
    {
        get => text;
        set
        {
            if (!Change(ref text, value ?? ""))
                return;

            LayoutPass.MarkChanged(this);
            OnTextChanged();
        }
    }

    [Authored]
    public Font Font
    {
        get => format.Font;
        set => SetFormat(format with { Font = value });
    }

    /// <summary>The height of an em, in units of the canvas.</summary>
    [Authored]
    public float Size
    {
        get => format.Size;
        set => SetFormat(format with { Size = value });
    }

    /// <summary>The same, for elements that also say how large their rectangle is.</summary>
    [Authored]
    private float FontSize
    {
        get => Size;
        set => Size = value;
    }

    [Authored]
    public Align Align
    {
        get => align;
        // Alignment moves letters but not the preferred size, so no layout pass is marked;
        // Arranged notices the new value by comparing.
        set => Change(ref align, value);
    }

    internal sealed override Texture? MainTexture => GlyphAtlas.Texture;

    internal sealed override bool HasLetters => true;

    private protected TextFormat Format => format;

    private protected TextLayout Layout
    {
        get
        {
            if (measured != (text, format))
            {
                layout.SetText(text, format);
                measured = (text, format);
                // The new text has no places yet, even if area and alignment are the same as
                // before.
                arranged = null;
            }
            return layout;
        }
    }

    public sealed override void Build(MeshBuilder m)
    {
        var placed = Arranged();
        OnBuild(placed);
        // Noted before any letter is fetched: should the atlas change its generation during this
        // build, the mesh counts as outdated and is not kept with old image places.
        generation = GlyphAtlas.Generation;
        waitsForLetters = false;
        var material = Material;
        builtLook = material?.Values.Version;
        if (material == null)
        {
            AddLayer(m, placed, Color, Color, 0, 0, default, isFace: true);
            return;
        }

        var outline = material.GetFloat(CanvasMaterial.OutlineId);
        // Layers are added from back to front: shadow, outline, face. The shadow grows by the
        // outline's width too, so it matches the outlined shape.
        if (material.GetColor(CanvasMaterial.ShadowColorId) is { A: > 0 } shadowColor)
        {
            shadowColor = shadowColor.WithAlpha(shadowColor.A * Color.A);
            var shift = material.GetVector(CanvasMaterial.ShadowId);
            AddLayer(m, placed, shadowColor, shadowColor, outline, material.GetFloat(CanvasMaterial.ShadowBlurId), new Vector2(shift.X, shift.Y), isFace: false);
        }
        if (outline > 0)
        {
            var outlineColor = material.GetColor(CanvasMaterial.OutlineColorId);
            outlineColor = outlineColor.WithAlpha(outlineColor.A * Color.A);
            AddLayer(m, placed, outlineColor, outlineColor, outline, 0, default, isFace: false);
        }
        // The foot colour multiplies the text's own at the baseline; with an alpha of 0 there is
        // no gradient.
        var foot = material.GetColor(CanvasMaterial.FootId);
        AddLayer(m, placed, Color, foot.A > 0 ? Color * foot : Color, 0, 0, default, isFace: true);
    }

    internal sealed override bool IsOutdated => waitsForLetters || generation != GlyphAtlas.Generation || builtLook != Material?.Values.Version;

    float IMeasured.Preferred(Axis axis) => axis == Axis.Horizontal ? Layout.NaturalSize.X : Layout.HeightIn(Rectangle.Rect.Width);

    /// <summary>The letters in their places in the rectangle as it is now.</summary>
    private protected TextLayout Arranged()
    {
        var placed = Layout;
        var area = Rectangle.Rect.Size;
        if (arranged != (area, align))
        {
            placed.Arrange(area, align);
            arranged = (area, align);
            // Derived classes copy the lines here, because a later HeightIn breaks the same layout
            // anew.
            OnArranged();
        }
        return placed;
    }

    /// <summary>The size that another text would take here if nothing limited it.</summary>
    private protected Vector2 SizeOf(string text)
    {
        probe ??= new TextLayout();
        probe.SetText(text, format);
        return probe.NaturalSize;
    }

    private protected void SetFormat(TextFormat value)
    {
        // The format is part of what Layout compares, so a change needs no further reset.
        if (Change(ref format, value))
            LayoutPass.MarkChanged(this);
    }

    private protected virtual void OnTextChanged()
    {
    }

    private protected virtual void OnArranged()
    {
    }

    private protected virtual void OnBuild(TextLayout placed)
    {
    }

    /// <param name="grow">By how much the letters are thicker, in units.</param>
    /// <param name="blur">The width of their soft edge; 0 for sharp letters.</param>
    /// <param name="isFace">Colour tags show only in the letters themselves.</param>
    private void AddLayer(MeshBuilder m, TextLayout placed, Color upper, Color lower, float grow, float blur, Vector2 shift, bool isFace)
    {
        // Also used to round baselines: at 2 pixels per unit a height of 10.3 becomes 20.6, then
        // 21 pixels, which is 10.5 units.
        var scale = PixelsPerUnit;
        var pixels = placed.Size * scale;
        var rect = Rectangle.Rect;
        var corner = new Vector2(rect.X, rect.Y) + shift;
        foreach (ref readonly var glyph in placed.Glyphs)
        {
            // Icons and invisible characters have no face; LabelIcon draws the icons.
            if (glyph.Face == null)
                continue;

            var image = GlyphAtlas.Get(glyph.Face, glyph.Glyph, pixels);
            if (image.IsEmpty)
            {
                // An empty image may just be a blank, so only the atlas can tell whether letters
                // are missing. Once true, it stays so through the remaining layers, and IsOutdated
                // asks for another build.
                waitsForLetters |= GlyphAtlas.HasMissing;
                continue;
            }

            var top = isFace && glyph.Color is { } tagged ? tagged.WithAlpha(tagged.A * Color.A) : upper;
            // A tagged letter has one colour from top to bottom, without the gradient.
            var bottom = isFace && glyph.Color != null ? top : lower;
            // Baselines lie on whole pixels.
            var at = corner + new Vector2(glyph.Position.X, MathF.Round(glyph.Position.Y * scale) / scale);
            AddGlyph(m, image, at, placed, (top, bottom), grow, blur);
        }
    }

    private void AddGlyph(MeshBuilder m, in GlyphImage image, Vector2 at, TextLayout placed, (Color Top, Color Bottom) colors, float grow, float blur)
    {
        const float lowestEdge = 0.02f;
        var size = placed.Size;
        var unitsPerField = 2 * image.Spread * size;
        // The outline of a letter lies at 0.5 in its distance field, and a lower threshold makes
        // it thicker. With a spread of 0.1 and a size of 20 the field covers 4 units, so growing
        // by 1 gives 0.25. The lower limit keeps the threshold above 0, where the whole quad would
        // fill.
        var edge = Math.Max(lowestEdge, 0.5f - grow / unitsPerField);
        // Field steps per pixel, flattened by blur: 4 units at 2 pixels each give 8 when sharp,
        // and 2 with a blur of 1.5.
        var steepness = unitsPerField * PixelsPerUnit / (1 + blur * PixelsPerUnit);
        var box = image.Box;
        var area = new Rect(at.X + box.X * size, at.Y + box.Y * size, box.Width * size, box.Height * size);
        // The gradient runs from the baseline to the height of capitals, so letters of different
        // heights share it.
        Color32 low = Color.Lerp(colors.Bottom, colors.Top, box.Y / placed.CapHeight), high = Color.Lerp(colors.Bottom, colors.Top, box.Top / placed.CapHeight);
        var uv = image.Uv;
        m.AddQuad(
            Vertex(area.X, area.Y, uv.X, uv.Y, low),
            Vertex(area.X, area.Top, uv.X, uv.Top, high),
            Vertex(area.Right, area.Top, uv.Right, uv.Top, high),
            Vertex(area.Right, area.Y, uv.Right, uv.Y, low));

        UiVertex Vertex(float x, float y, float u, float v, Color32 color) => new() { Position = new Vector3(x, y, 0), Color = color, Uv0 = new Vector4(u, v, edge, steepness) };
    }
}
