using System.Numerics;
using Engine;
using static Client.CFightRewards;

namespace Client;

/// <summary>The party after a fight, each hero with what he has learnt.</summary>
public sealed class CFightResultHeroes : Component
{
    /// <summary>Beside the streak there is less room.</summary>
    private const float ArenaScale = 0.78f;

    /// <summary>In the order of the formation's places.</summary>
    [Authored] private CHeroProgressLevelCard[] cards = [];

    /// <param name="gains">One for each hero, in the party's order.</param>
    /// <param name="showsXp">Without it only the heroes are shown.</param>
    public void Show(CHero?[] party, SHeroGain[] gains, bool showsXp)
    {
        var next = 0;
        for (var i = 0; i < cards.Length; i++)
        {
            if (i < party.Length && party[i] != null)
                cards[i].Show(gains[next++], showsXp);
            else
                cards[i].Hide();
        }
    }

    public void MakeRoom() => Transform.LocalScale = new Vector3(ArenaScale);
}
