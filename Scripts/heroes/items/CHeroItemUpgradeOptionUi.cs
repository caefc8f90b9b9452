/*
 * Offers one upgrade setting as a radio button. Init fixes the setting and reports it on a click;
 * TrySetSelected runs when the window opens and compares it with the current one.
 */
using Engine;

namespace Client;

/// <summary>One way to upgrade an item.</summary>
public sealed class CHeroItemUpgradeOptionUi : Component
{
    private CQrTranslation translation = null!;
    private CItem.SUpgradeSettings upgradeSettings;

    /// <summary>Filled while this is the chosen way.</summary>
    [Authored] private CImage radioButtonImage = null!;

    [Authored] private Button button = null!;
    [Authored] private Label upgradeText = null!;

    public void Init(CItem.SUpgradeSettings settings, Action<CItem.SUpgradeSettings> onSelected)
    {
        upgradeSettings = settings;
        // Adds a listener on each call, so a second Init would report a click twice.
        button.Click.Add(() => onSelected(settings));
    }

    public void TrySetSelected(CItem.SUpgradeSettings settings)
    {
        // Written at each opening and not in Init, so the text is looked up afresh.
        upgradeText.Text = translation.GetItemUpgradeOptionText(upgradeSettings);
        radioButtonImage.SwitchImage(upgradeSettings.Equals(settings) ? 1 : 0);
    }

    private void Ctor(CQrTranslation translation) => this.translation = translation;
}
