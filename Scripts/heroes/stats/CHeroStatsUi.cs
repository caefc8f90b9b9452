/*
 * Writes a hero's eight values into their labels and, if asked, lets the changed ones pulse.
 * Refresh formats each value, and its local Show compares the result with the text the label
 * already has, so the labels themselves remember what was shown before.
 */
using Engine;

namespace Client;

/// <summary>The eight values of a hero.</summary>
public sealed class CHeroStatsUi : Component
{
    private const string OneDecimal = "n1";

    [Authored] private Label hpValueTxt = null!;
    [Authored] private Label spdValueTxt = null!;
    [Authored] private Label dmgValueTxt = null!;
    [Authored] private Label defValueTxt = null!;
    [Authored] private Label critDmgValueTxt = null!;
    [Authored] private Label critChanceValueTxt = null!;
    [Authored] private Label accValueTxt = null!;
    [Authored] private Label resValueTxt = null!;

    /// <param name="pulseChangedValues">Lets the player see what an upgrade has changed.</param>
    public void Refresh(CHero hero, bool pulseChangedValues)
    {
        Show(hpValueTxt, CFormatter.GetNumberShort(hero.Health));
        Show(spdValueTxt, CFormatter.GetNumberShort(hero.Speed));
        Show(dmgValueTxt, CFormatter.GetNumberShort(hero.Damage));
        Show(defValueTxt, CFormatter.GetNumberShort(hero.Defense));
        // Both critical values are fractions and are multiplied for display: 0.5 stands for 50
        // percent.
        Show(critDmgValueTxt, $"+{CFormatter.GetNumber(hero.CritDamage * 100, OneDecimal)}%");
        Show(critChanceValueTxt, $"{CFormatter.GetNumber(hero.CritChance * 100, OneDecimal)}%");
        Show(accValueTxt, CFormatter.GetNumberShort(hero.Accuracy));
        Show(resValueTxt, CFormatter.GetNumberShort(hero.Resistance));

        void Show(Label label, string value)
        {
            // Texts are compared, not numbers, so a change too small to alter the formatted text
            // causes no pulse.
            if (label.Text == value)
                return;

            label.Text = value;
            if (pulseChangedValues)
                label.Transform.DoHugePunchScaleXY();
        }
    }
}
