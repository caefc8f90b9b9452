using Engine;
using ServerData;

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

    /// <summary>The experience that eating a hero gives.</summary>
    public static int GetXp(CHero hero) => (int)CGameValuesConfig.XpPerHero.LevelValue(hero.Rank);

    public int GetXpFor(CHero hero)
    {
        var xp = XpPotions * CGameValuesConfig.XpPotionXp + Heroes.Sum(GetXp);
        return XpNectar ? Math.Max(xp, hero.GetRemainingXpToRankUp()) : xp;
    }
}
