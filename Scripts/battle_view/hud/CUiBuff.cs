/*
 * Fills one slot with a buff's icon, a background for good or bad, and its remaining turns, or
 * switches the slot off when there is no buff.
 */
using System.Globalization;
using Engine;

namespace Client;

/// <summary>One buff of a fighter, with the turns that are left of it.</summary>
public sealed class CUiBuff : Component
{
    [Authored] private Sprite buffSprite = null!;
    [Authored] private Sprite debuffSprite = null!;
    [Authored] private Image background = null!;
    [Authored] private Image buffImage = null!;
    [Authored] private SceneObject countParent = null!;
    [Authored] private Label countText = null!;

    /// <summary>None empties the slot.</summary>
    public void SetBuff(CBuff? buff)
    {
        Object.SetActive(buff != null);
        if (buff == null)
            return;

        background.Sprite = buff.BaseConfig.ServerConfig.IsNegative ? debuffSprite : buffSprite;
        buffImage.Sprite = buff.BaseConfig.Icon;
        // A permanent buff has no turns to count, so its counter is hidden. The label is still
        // written, but nobody sees it.
        countParent.SetActive(buff.Duration != CBuff.Permanent);
        countText.Text = buff.Duration.ToString(CultureInfo.CurrentCulture);
    }
}
