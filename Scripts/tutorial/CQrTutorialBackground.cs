using System.Numerics;
using Engine;

namespace Client;

/// <summary>
/// Takes all clicks while a step of a lesson is shown, but for those on what the step is about. That stays bright, and all
/// around it is dark.
/// </summary>
public sealed class CQrTutorialBackground : Component, IPointerDown
{
    private const float FadeDuration = 0.3f;

    /// <summary>Seconds in which those who know where to click are not bothered.</summary>
    private const float DarknessDelay = 2;

    /// <summary>Takes the clicks everywhere, and cannot be seen.</summary>
    [Authored] private Image pane = null!;

    /// <summary>Takes the clicks around the opening, and frames it.</summary>
    [Authored] private CanvasGroup veil = null!;

    /// <summary>What is dark of it.</summary>
    [Authored] private CanvasGroup darkness = null!;

    [Authored] private RectTransform above = null!;
    [Authored] private RectTransform below = null!;
    [Authored] private RectTransform left = null!;
    [Authored] private RectTransform right = null!;

    /// <summary>Surrounds the opening.</summary>
    [Authored] private RectTransform frame = null!;

    private Rect? opening;

    /// <summary>Of the screen around the opening. The player may pull the window into another shape.</summary>
    private Vector2 size;

    private bool isDark;

    public bool IsShown { get; private set; }

    /// <summary>The player has clicked what it covers.</summary>
    public Signal Refused { get; } = new();

    public void Init() => Hide();

    /// <param name="isDark">Without it only the frame leads.</param>
    public void Show(bool isDark)
    {
        (IsShown, this.isDark) = (true, isDark);
        Refresh();
    }

    public void Hide()
    {
        IsShown = false;
        Refresh();
    }

    /// <summary>Clicks pass there.</summary>
    /// <param name="area">In pixels; none closes everything.</param>
    public void LeaveOpen(Rect? area)
    {
        var newSize = ((RectTransform)Transform).Rect.Size;
        if (opening == area && size == newSize)
            return;

        (opening, size) = (area, newSize);
        if (area is { } now)
            Place(now);
        Refresh();
    }

    public void OnPointerDown(PointerEvent e) => Refused.Raise();

    private void Refresh()
    {
        var isOpen = IsShown && opening != null;
        pane.Enabled = IsShown && opening == null;
        if (veil.BlocksRaycasts == isOpen)
            return;

        veil.BlocksRaycasts = isOpen;
        Tweens.KillAll(veil);
        Tweens.Fade(veil, isOpen ? 1 : 0, FadeDuration).Unscaled();
        Tweens.KillAll(darkness);
        if (!isOpen)
            return;

        darkness.Alpha = 0;
        if (!isDark)
            return;

        Tweens.Fade(darkness, 1, FadeDuration).Delay(DarknessDelay).Unscaled();
    }

    private void Place(Rect area)
    {
        // Edges between two pixels would let the bright through.
        var low = ToUnits(Vector2.Round(new Vector2(area.X, area.Y)));
        var high = ToUnits(Vector2.Round(new Vector2(area.Right, area.Top)));
        Stretch(above, new Vector2(0, high.Y), size);
        Stretch(below, Vector2.Zero, new Vector2(size.X, low.Y));
        Stretch(left, new Vector2(0, low.Y), new Vector2(low.X, high.Y));
        Stretch(right, new Vector2(high.X, low.Y), new Vector2(size.X, high.Y));
        Stretch(frame, low, high);
    }

    /// <summary>From this object's lower left corner.</summary>
    private Vector2 ToUnits(Vector2 pixel)
    {
        var local = Transform.InverseTransformPoint(new Vector3(pixel, 0));
        var rect = ((RectTransform)Transform).Rect;
        return new Vector2(local.X - rect.X, local.Y - rect.Y);
    }

    /// <summary>All parts hang on the lower left corner.</summary>
    private static void Stretch(RectTransform part, Vector2 low, Vector2 high) => (part.OffsetMin, part.OffsetMax) = (low, high);
}
