using ServerData;

namespace Client;

/// <summary>An opponent whose team the player can attack.</summary>
public sealed class CArenaEnemy
{
    public CArenaEnemy(CArenaEnemyTransportData data, CHero.Factory heroFactory, int index)
    {
        Index = index;
        Username = data.Defense.Username;
        Uid = data.Defense.Uid;
        IsWon = data.IsWon;
        Heroes = new CHero?[CGameValuesConfig.ArenaConfig.UnitCount];
        HeroesTransportData = new CHeroTransportData?[Heroes.Length];

        var respectLevels = new CPlayerRespectLevels();
        respectLevels.SetupTransportData(data.RespectLevels);
        foreach (var entry in data.Defense.Heroes)
        {
            // Other players' teams come from outside. One odd entry must not keep this player from the game.
            if (entry == null || CellTypeToIndex(entry.CellType) is not (>= 0 and var slot))
                continue;

            var hero = heroFactory.Create(entry.Hero, respectLevels);
            Heroes[slot] = hero;
            HeroesTransportData[slot] = entry.Hero;
            Power += hero.Power;
        }
    }

    /// <summary>One for each slot of the layout; null for an empty one.</summary>
    public CHero?[] Heroes { get; }

    /// <summary>The same heroes as the fight wants them.</summary>
    public CHeroTransportData?[] HeroesTransportData { get; }

    /// <summary>Chosen by that player: escape it where it is shown.</summary>
    public string Username { get; }

    /// <summary>Empty for an opponent whom the server has made up.</summary>
    public string Uid { get; }

    public float Power { get; }

    /// <summary>The position in the server's list. The player sees the opponents in another order.</summary>
    public int Index { get; }

    public bool IsWon { get; private set; }

    /// <returns>The slot of a cell; -1 for none.</returns>
    public static int CellTypeToIndex(ECellType cellType) => cellType switch
    {
        ECellType.FlankLeft => 0,
        ECellType.FrontLeft => 1,
        ECellType.Back => 2,
        ECellType.FrontRight => 3,
        ECellType.FlankRight => 4,
        _ => -1,
    };

    public void SetAsWon() => IsWon = true;
}
