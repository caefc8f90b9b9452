using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>An image that can also be cut into three parts side by side.</summary>
public class CImage : Image
{
    [Authored] private ESlicingType _slicingType;

    public ESlicingType SlicingType => _slicingType;

    /// <summary>Whether the mesh has the twelve vertices of three parts.</summary>
    public bool IsCutInThree => Type == ImageType.Sliced && _slicingType == ESlicingType.HorizontalSlice && Shown is { } sprite && sprite.Border != Vector4.Zero;

    public override void Build(MeshBuilder m)
    {
        if (!IsCutInThree)
        {
            base.Build(m);
            return;
        }

        // Margins may be wider than their parent.
        if (Rectangle.Rect is { Width: < 0 } or { Height: < 0 })
            return;

        var sprite = Shown!;
        var area = PixelRect;
        var (left, right) = FitEnds(sprite.Border / PixelsPerUnitScale, area.Width);
        Span<float> x = [0, left, area.Width - right, area.Width];
        Span<float> u = [sprite.OuterUv.X, sprite.InnerUv.X, sprite.InnerUv.Z, sprite.OuterUv.Z];
        Color32 color = Color;
        for (var part = 0; part < 3; part++)
        {
            var first = m.Count;
            AddVertex(x[part], 0, u[part], sprite.OuterUv.Y);
            AddVertex(x[part + 1], 0, u[part + 1], sprite.OuterUv.Y);
            AddVertex(x[part + 1], area.Height, u[part + 1], sprite.OuterUv.W);
            AddVertex(x[part], area.Height, u[part], sprite.OuterUv.W);
            m.AddTriangle(first, first + 1, first + 2);
            m.AddTriangle(first + 2, first + 3, first);
        }

        void AddVertex(float atX, float atY, float texelX, float texelY) => m.AddVertex(new UiVertex
        {
            Position = new Vector3(area.X + atX, area.Y + atY, 0),
            Color = color,
            Uv0 = new Vector4(texelX, texelY, 0, 0),
        });
    }

    /// <summary>Ends that are wider than the image shrink together.</summary>
    private static (float Left, float Right) FitEnds(Vector4 border, float width)
    {
        var (left, right) = (border.X, border.Z);
        var both = left + right;
        return both > width && both != 0 ? (left * width / both, right * width / both) : (left, right);
    }
}
