/*
 * Writes its translated title, with 30 as the percentage, before the base class switches the
 * canvas.
 */
using Engine;

namespace Client;

/// <summary>Which affinity beats which.</summary>
public sealed class CAffinityHint : CHintBase
{
    private const int StrongAffinityPercents = 30;

    [Authored] private Label title = null!;

    private CQrTranslation translation = null!;

    public override void Show(bool isVisible)
    {
        // Runs on hiding too, and so already from Init, which needs translation to be set.
        title.Text = translation.GetText("Tooltip.1.Text", StrongAffinityPercents);
        base.Show(isVisible);
    }

    private void Ctor(CQrTranslation translation) => this.translation = translation;
}
