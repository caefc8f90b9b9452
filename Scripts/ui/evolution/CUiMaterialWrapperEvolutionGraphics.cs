/*
 * Lays out a centred row of stars and paints as many as SetStarsToShow is asked for. Init has to
 * run first, because each star then hides itself and stores the height that later moves keep. A
 * new count yields one x from GetFirstStarPosX, which goes alike to each star that is shown, while
 * the holders add the spacing. The star class below does the painting and moving for one star.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Up to five stars in the middle of something. Each star has a holder of its own, which spreads them; all are moved alike.</summary>
public sealed class CUiMaterialWrapperEvolutionGraphics : Component
{
    private const int MostStars = 5;
    private const float SmallestStep = 0.00001f;

    private int starsShown;

    [Authored] private CUiMaterialWrapperEvolutionGraphicsStar[] starGraphics = [];

    /// <summary>From one star to the next, as the holders have it.</summary>
    [Authored] private float starsOffset = 12;

    public void Init()
    {
        foreach (var star in starGraphics)
            star.Init();
    }

    public void SetStarsToShow(int count)
    {
        // The field starts at 0, which matches the row after Init, where each star is hidden.
        if (count == starsShown)
            return;

        starsShown = count;
        var x = GetFirstStarPosX(count);
        for (var i = 0; i < starGraphics.Length; i++)
        {
            // Stars beyond the count are only hidden and keep their old x until they are shown
            // again.
            if (i < count)
                starGraphics[i].SetPositionX(x);
            starGraphics[i].Paint(i < count, CUiMaterialWrapperEvolutionGraphicsStar.EStarGraphicIndex.FullStar);
        }
    }

    /// <summary>By how much the row begins left of the middle.</summary>
    public float GetFirstStarPosX(int count)
    {
        // Three stars at an offset of 12 give -(3 - 1) * 12 / 2 = -12, so they stand at -12, 0 and
        // 12. One star or none gives 0.
        if (count <= MostStars)
            return count > 1 ? -(count - 1) * starsOffset / 2 : 0;

        CDebug.LogError("Position for more than 5 stars is not implemented", ELogCategory.None);
        return 0;
    }

    public void SetAlpha(float alpha)
    {
        foreach (var star in starGraphics)
            star.SetAlpha(alpha);
    }

    public void SetMaskable(bool isMaskable)
    {
        foreach (var star in starGraphics)
            star.SetMaskable(isMaskable);
    }

    internal static bool IsSame(float a, float b) => MathF.Abs(a - b) <= SmallestStep;
}

/// <summary>One of these stars.</summary>
public sealed class CUiMaterialWrapperEvolutionGraphicsStar : Component
{
    private float yPos;

    [Authored] private RectTransform wrapper = null!;
    [Authored] private CMultiImage startGraphics = null!;

    public enum EStarGraphicIndex
    {
        EmptyStar = 0,
        FullStar = 1,
    }

    public void Init()
    {
        startGraphics.Init();
        Paint(false, EStarGraphicIndex.FullStar);
        // Read once here; a move before Init would put the star at height 0.
        yPos = wrapper.AnchoredPosition.Y;
    }

    public void Paint(bool shown, EStarGraphicIndex index)
    {
        wrapper.Object.SetActive(shown);
        if (shown)
            Set((int)index);
    }

    public void Set(int index) => startGraphics.SetImage(index);

    public void SetPositionX(float x)
    {
        // Differences of up to 0.00001 count as equal, so the position is not written again.
        if (!CUiMaterialWrapperEvolutionGraphics.IsSame(wrapper.AnchoredPosition.X, x))
            wrapper.AnchoredPosition = new System.Numerics.Vector2(x, yPos);
    }

    public void SetAlpha(float alpha) => startGraphics.SetAlpha(alpha);

    public void SetMaskable(bool isMaskable) => startGraphics.UiImage.Image.Maskable = isMaskable;
}
