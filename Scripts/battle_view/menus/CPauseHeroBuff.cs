/*
 * Shows one buff as a row with frame, icon and description, and hides the row when there is none.
 */
using Engine;

namespace Client;

/// <summary>One effect on a fighter in words.</summary>
public sealed class CPauseHeroBuff : Component
{
    [Authored] private Sprite buffFrame = null!;
    [Authored] private Sprite debuffFrame = null!;
    [Authored] private Image frameIcon = null!;
    [Authored] private Image skillIcon = null!;
    [Authored] private Label descriptionText = null!;

    /// <param name="buff">None hides the row.</param>
    public void Setup(CBuff? buff, CQrTranslation translation)
    {
        // Rows are reused, so a filled one has to be switched on again after it was hidden. The
        // old contents stay in a hidden row.
        Object.SetActive(buff != null);
        if (buff == null)
            return;

        frameIcon.Sprite = buff.BaseConfig.ServerConfig.IsNegative ? debuffFrame : buffFrame;
        skillIcon.Sprite = buff.BaseConfig.Icon;
        descriptionText.Text = buff.GetDescription(translation);
    }
}
