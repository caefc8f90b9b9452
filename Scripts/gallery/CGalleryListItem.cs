/*
 * Fills an entry of the list from nothing but its number, so it can be reused for another one at
 * any time.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>An entry of the gallery's long list.</summary>
public sealed class CGalleryListItem : CPoolableItem<int>
{
    [Authored] private Label place = null!;
    [Authored] private Label title = null!;
    [Authored] private Label amount = null!;
    [Authored] private Image icon = null!;
    [Authored] private Sprite[] icons = [];
    [Authored] private string[] titles = [];

    public override float Size => Transform.SizeDelta.Y;

    public override void SetupData(int data)
    {
        place.Text = CNumbers.Get(data);
        // With three titles, entry 4 gets the one at index 1. An empty array would throw, as would
        // empty icons.
        title.Text = titles[data % titles.Length];
        icon.Sprite = icons[data % icons.Length];
        // Falls as the number rises: entry 1 gives 25,000,000 and entry 5000 gives 1.
        amount.Text = CFormatter.GetNumberShort((long)(5001 - data) * (5001 - data));
    }
}
