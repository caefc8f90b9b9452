using ServerData;

namespace Client;

/// <summary>The team that other players meet when they attack this one.</summary>
public sealed class CArenaDefense
{
    /// <param name="data">Heroes that the player no longer owns leave their cell empty.</param>
    public CArenaDefense(CPlayer player, CArenaDefenseTransportData data)
    {
        var heroes = new OrderedDictionary<ECellType, CHero?>();
        foreach (var entry in data.Heroes)
        {
            if (entry != null)
                heroes[entry.CellType] = player.Heroes.HeroesList.Find(hero => hero.Uid == entry.Hero?.Uid);
        }
        Setup(heroes);
    }

    /// <summary>Null for an empty cell.</summary>
    public IReadOnlyDictionary<ECellType, CHero?> Heroes { get; private set; } = null!;

    /// <summary>That of all its heroes together.</summary>
    public float Power { get; private set; }

    /// <summary>It has at least one hero.</summary>
    public bool IsSet { get; private set; }

    public void Setup(IReadOnlyDictionary<ECellType, CHero?> heroes)
    {
        Heroes = heroes;
        Power = heroes.Values.Sum(hero => hero?.Power ?? 0);
        IsSet = heroes.Values.Any(hero => hero != null);
    }

    /// <summary>Without the empty cells, which the server would take for an unknown hero.</summary>
    public CDungeonHero[] GetDefenceHeroes() => [.. Heroes.Where(entry => entry.Value != null).Select(entry => new CDungeonHero(entry.Value!.Uid, entry.Key))];

    public bool IsExistsHeroInDefence(CHero hero) => Heroes.Values.Any(defender => defender?.Uid == hero.Uid);
}
