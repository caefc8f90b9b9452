/*
 * Shows a level and its experience as number, bar and text, all from the values that the caller
 * passes in.
 */
using System.Globalization;
using Engine;

namespace Client;

/// <summary>A level, with the experience that has been gathered in it.</summary>
public sealed class CPlayerLevelBar : Component
{
    [Authored] private Label levelText = null!;
    [Authored] private Slider progressbarXp = null!;
    [Authored] private Label xpText = null!;

    public void ShowProgress(int level, int currentXp, int maxXp)
    {
        levelText.Text = level.ToString(CultureInfo.InvariantCulture);
        // The cast comes before the division, as whole numbers would give 0 until the level is
        // full: 50 of 200 fills 0.25.
        progressbarXp.Value = (float)currentXp / maxXp;
        xpText.Text = $"{CFormatter.GetNumberShort(currentXp)} / {CFormatter.GetNumberShort(maxXp)}";
    }
}
