/*
 * Puts six finished texts into the labels of one table row; it neither calculates nor formats, so
 * the caller has to bring rounding and units along, as CHeroStatsDetailsMenu does.
 */
using Engine;

namespace Client;

/// <summary>A value of a hero with its parts.</summary>
public sealed class CHeroStatsTableItem : Component
{
    [Authored] private Label totalText = null!;
    [Authored] private Label baseText = null!;
    [Authored] private Label itemsText = null!;
    [Authored] private Label bonus1text = null!;
    [Authored] private Label bonus2text = null!;
    [Authored] private Label bonus3text = null!;

    public void Setup(string total, string @base, string items, string bonus1, string bonus2, string bonus3) =>
        (totalText.Text, baseText.Text, itemsText.Text, bonus1text.Text, bonus2text.Text, bonus3text.Text) = (total, @base, items, bonus1, bonus2, bonus3);
}
