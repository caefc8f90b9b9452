using System.Numerics;
using Engine;

namespace VornEngine;

public static class CRectTransformUtils
{
    /// <summary>Fills the parent.</summary>
    public static void Stretch(this RectTransform pTrans)
    {
        pTrans.AnchorMin = CVector2.zero;
        pTrans.AnchorMax = CVector2.one;
        pTrans.OffsetMin = CVector2.zero;
        pTrans.OffsetMax = CVector2.zero;
    }

    public static Rect GetWorldRect(this RectTransform rectTransform)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rectTransform.GetWorldCorners(corners);
        var size = corners[2] - corners[0];
        return new Rect(corners[0].X, corners[0].Y, size.X, size.Y);
    }

    /// <summary>Differences below a hundredth of a pixel do not count.</summary>
    public static bool RectContainsAnother(this RectTransform rct, RectTransform another)
    {
        var outer = rct.GetWorldRect();
        var inner = another.GetWorldRect();
        return Rounded(outer.X) <= Rounded(inner.X) && Rounded(outer.Y) <= Rounded(inner.Y)
            && Rounded(outer.Right) >= Rounded(inner.Right) && Rounded(outer.Top) >= Rounded(inner.Top);
    }

    private static float Rounded(float edge) => CMath.Round(edge, 2);
}
