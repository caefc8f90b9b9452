using System.Numerics;
using Engine;

namespace Client;

/// <summary>How the row moves: the cards around the middle grow, and a chosen card glides there.</summary>
public sealed partial class CHeroListUi
{
    private const int NoCard = -1;
    private const float GlideSeconds = 0.25f;

    private int currForecastedHeroCardSelectionIndex = NoCard;
    private Tween? glide;

    /// <summary>By how much the middle card stands further to the left.</summary>
    [Authored] private float selectedCardPositionOffset;

    [Authored] private float selectedCardScale = 1.25f;

    /// <summary>Of the cards right beside the middle one.</summary>
    [Authored] private float t1NeighborScale = 1.1f;

    /// <summary>Of those after them.</summary>
    [Authored] private float t2NeighborScale = 1.03f;

    private bool IsGliding => glide is { IsActive: true };

    /// <summary>Enlarges the cards around the one that would be chosen now.</summary>
    private void ForecastHeroCardSelection(int target)
    {
        if (target == currForecastedHeroCardSelectionIndex && target != NoCard)
        {
            // Cards that have just come into view are still small.
            ScaleAround(target);
            return;
        }

        if (currForecastedHeroCardSelectionIndex != NoCard)
        {
            for (var i = -2; i <= 2; i++)
                Scale(currForecastedHeroCardSelectionIndex + i, 1);
            Shift(currForecastedHeroCardSelectionIndex, selectedCardPositionOffset);
        }
        currForecastedHeroCardSelectionIndex = target;
        if (target == NoCard)
            return;

        ScaleAround(target);
        GetPoolableItemByActualIndex(target)?.Transform.SetLast();
        Shift(target, -selectedCardPositionOffset);
    }

    private void ScaleAround(int index)
    {
        Scale(index - 2, t2NeighborScale);
        Scale(index + 2, t2NeighborScale);
        Scale(index - 1, t1NeighborScale);
        Scale(index + 1, t1NeighborScale);
        Scale(index, selectedCardScale);
    }

    private void Scale(int index, float scale) => GetPoolableItemByActualIndex(index)?.Transform.LocalScale = new Vector3(scale, scale, scale);

    private void Shift(int index, float by)
    {
        if (by != 0 && GetPoolableItemByActualIndex(index) is { } item)
            item.Transform.LocalPosition += new Vector3(by, 0, 0);
    }

    private float DistanceOf(int index) => index * PoolableItemSizeWithSpacing;

    private void GlideTo(int index)
    {
        StopGliding();
        var target = DistanceOf(index);
        var from = ScrollRectStrategy.GetScrolledDistance();
        if (MathF.Abs(target - from) < 0.5f)
            return;

        PlaceContent(from);
        glide = Tweens.To(ScrollRectStrategy.GetScrolledDistance, PlaceContent, target, GlideSeconds).For(this).OnComplete(() => glide = null);
    }

    private void StopGliding()
    {
        glide?.Kill();
        glide = null;
    }

    /// <summary>Also ends whatever is left of a throw.</summary>
    private void PlaceContent(float distance)
    {
        scrollRect.NormalizedPosition = scrollRect.NormalizedPosition;
        var (content, view) = (ScrollRectContent, scrollRectTransform);
        content.LocalPosition = content.LocalPosition with { X = content.Pivot.X * content.Rect.Width - view.Pivot.X * view.Rect.Width - distance };
    }
}
