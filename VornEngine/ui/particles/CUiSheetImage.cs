using Engine;

namespace VornEngine;

/// <summary>Shows one frame of a sprite whose picture is a strip of equal frames, or several strips one above the other.</summary>
public sealed class CUiSheetImage : Image
{
    private int columns = 1;
    private int rows = 1;
    private int rowToDisplay = 1;
    private int frame;

    [Authored]
    public int Columns
    {
        get => columns;
        set => Change(ref columns, value);
    }

    [Authored]
    public int Rows
    {
        get => rows;
        set => Change(ref rows, value);
    }

    /// <summary>From 1 at the bottom.</summary>
    [Authored]
    public int RowToDisplay
    {
        get => rowToDisplay;
        set => Change(ref rowToDisplay, value);
    }

    /// <summary>From 0 at the left.</summary>
    public int Frame
    {
        get => frame;
        set => Change(ref frame, value);
    }

    public override void Build(MeshBuilder m)
    {
        if (Sprite is not { } strip)
            return;

        var uv = strip.OuterUv;
        var (width, height) = ((uv.Z - uv.X) / columns, (uv.W - uv.Y) / rows);
        m.AddQuad(PixelRect, new Rect(uv.X + frame % columns * width, uv.Y + (rowToDisplay - 1) * height, width, height), Color);
    }
}
