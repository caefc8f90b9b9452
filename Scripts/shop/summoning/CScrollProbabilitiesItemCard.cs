/*
 * Fills one card with a scroll's icon and its chances for five hero rarities, each written by the
 * same helper.
 */
using System.Globalization;
using Engine;

namespace Client;

/// <summary>The chances of one scroll.</summary>
public sealed class CScrollProbabilitiesItemCard : Component
{
    private const string Never = "--";

    [Authored] private Image scrollImage = null!;
    [Authored] private Label commonProbability = null!;
    [Authored] private Label uncommonProbability = null!;
    [Authored] private Label rareProbability = null!;
    [Authored] private Label epicProbability = null!;
    [Authored] private Label legendaryProbability = null!;

    /// <summary>A rarity that the scroll never brings steps back.</summary>
    [Authored] private Color neverColor;

    /// <summary>In percent.</summary>
    public void Init(Sprite icon, int common, int uncommon, int rare, int epic, int legendary)
    {
        scrollImage.Sprite = icon;
        Show(commonProbability, common);
        Show(uncommonProbability, uncommon);
        Show(rareProbability, rare);
        Show(epicProbability, epic);
        Show(legendaryProbability, legendary);
    }

    /// <summary>
    /// A chance of 25 is written as 25%, while 0 or less becomes the dashes.
    /// </summary>
    private void Show(Label label, int percent)
    {
        // The invariant culture keeps the number in the same form whatever the language of the
        // device.
        label.Text = percent > 0 ? string.Create(CultureInfo.InvariantCulture, $"{percent}%") : Never;
        // A label with a real chance is left in the colour it was authored with.
        if (percent <= 0)
            label.Color = neverColor;
    }
}
