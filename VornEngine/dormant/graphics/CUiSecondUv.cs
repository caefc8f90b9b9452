using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Gives shaders a second place on an image, which runs from 0 to 1 over the whole of it however it is cut.</summary>
public sealed class CUiSecondUv : Component, IMeshModifier
{
    private const int VerticesOfQuad = 4;
    private const int CornerOfThreeParts = 10;
    private const int CornerOfNineParts = 34;

    [Authored] private Image? image;

    public void Modify(MeshBuilder m)
    {
        if (m.Count == 0)
            return;

        image ??= Object.Get<Image>()!;
        if (m.Count == VerticesOfQuad)
        {
            var fill = image.FillAmount;
            Set(m, 0, new Vector2(0, 0));
            Set(m, 1, new Vector2(0, 1));
            Set(m, 2, new Vector2(fill, 1));
            Set(m, 3, new Vector2(fill, 0));
        }
        else if (image.Type == ImageType.Sliced)
        {
            Spread(m, m[0].Position, m[image is CImage { IsCutInThree: true } ? CornerOfThreeParts : CornerOfNineParts].Position);
        }
        else
        {
            // Bars with round ends and clocks cover only a part of their image.
            var whole = image.PixelRect;
            Spread(m, new Vector3(whole.X, whole.Y, 0), new Vector3(whole.Right, whole.Top, 0));
        }
    }

    private static void Spread(MeshBuilder m, Vector3 bottomLeft, Vector3 topRight)
    {
        for (var i = 0; i < m.Count; i++)
        {
            var way = (m[i].Position - bottomLeft) / (topRight - bottomLeft);
            Set(m, i, new Vector2(way.X, way.Y));
        }
    }

    private static void Set(MeshBuilder m, int vertex, Vector2 place) => m[vertex] = m[vertex] with { Uv1 = new Vector4(place, 0, 0) };
}
