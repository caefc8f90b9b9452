using Engine;

namespace Client;

/// <summary>Takes all clicks while a step of a lesson is shown, but for those on what the step is about.</summary>
public sealed class CQrTutorialBackground : Component
{
    [Authored] private Image image = null!;

    public bool IsShown => image.Enabled;

    public void Init() => Hide();

    public void Show() => image.Enabled = true;

    public void Hide() => image.Enabled = false;

    /// <summary>Clicks pass there. All around it is dark as long as there is such a place.</summary>
    /// <param name="area">In pixels; none closes everything.</param>
    public void LeaveOpen(Rect? area) => image.RaycastTarget = area == null;
}
