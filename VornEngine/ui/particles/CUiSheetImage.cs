using Engine;

namespace VornEngine;

/// <summary>Shows one frame of a sprite whose picture is a strip of equal frames.</summary>
public sealed class CUiSheetImage : Image
{
    private int columns = 1;
    private int frame;

    [Authored]
    public int Columns
    {
        get => columns;
        set => Change(ref columns, value);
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
        var width = (uv.Z - uv.X) / columns;
        m.AddQuad(PixelRect, new Rect(uv.X + frame % columns * width, uv.Y, width, uv.W - uv.Y), Color);
    }
}
