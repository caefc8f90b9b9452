using Engine;
using VornEngine;

namespace Client;

/// <summary>A place of a league, and what it brings.</summary>
public sealed class CLeagueSeasonalRewardPoolableItem : CPoolableItem<int>
{
    /// <summary>Usual, gold, silver and bronze.</summary>
    [Authored] private CImage bg = null!;

    [Authored] private Label placementText = null!;
    [Authored] private Label rewardText = null!;

    public override float Size => Transform.SizeDelta.Y;

    /// <param name="data">In respect points.</param>
    public override void SetupData(int data)
    {
        var place = ActualIndex + 1;
        bg.SwitchImage(place <= 3 ? place : 0);
        placementText.Text = CNumbers.Get(place);
        rewardText.Text = CFormatter.GetNumber(data, "n");
    }
}
