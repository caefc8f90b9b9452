using Engine;

namespace Client;

/// <summary>What the player gives up so that a hero grows.</summary>
public sealed class CHeroFood
{
    public IReadOnlyList<CHero> Heroes { get; init; } = [];
    public int XpPotions { get; init; }

    /// <summary>Brings whatever is missing to the highest level of the rank.</summary>
    public bool XpNectar { get; init; }

    /// <summary>Each takes the place of a hero in the next rank's price.</summary>
    public int Ambrosia { get; init; }

    // Where the things fly from, if they do, and where to.
    public Transform? PotionsPlace { get; init; }
    public Transform? NectarPlace { get; init; }
    public Transform? AmbrosiaPlace { get; init; }
    public Transform? Target { get; init; }

    public int GetXpFor(CHero hero) => (int)hero.Growth.GetXpOfFood(Heroes.Select(food => food.Rank), XpPotions, XpNectar);
}
