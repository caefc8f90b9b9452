using ServerData;

namespace Server;

/// <summary>A team that the server plays.</summary>
public sealed class Opponent
{
    public string Name { get; set; } = "";
    public List<OpponentHero> Heroes { get; } = [];
    public bool IsBeaten { get; set; }

    /// <summary>Without a uid the game knows that no player is behind it.</summary>
    public CArenaEnemyTransportData ToRecord() => new(
        new CArenaDefenseTransportData([.. Heroes.Select(hero => hero.ToRecord())], uid: "", Name), Respect.EmptyRecord, IsBeaten);
}

/// <param name="ItemLevel">That of all nine items.</param>
public sealed record OpponentHero(ECellType Cell, EHeroId Id, int Level, int ItemLevel)
{
    public CArenaDefenceHeroTransportData ToRecord()
    {
        var items = Enumerable.Range(0, CItemsConfig.ItemsCount).Select(_ => new Item { Rank = RankOf(ItemLevel), Level = ItemLevel });
        var hero = new Hero { Id = Id, Level = Level, Items = [.. items] };
        hero.Rank = Math.Max(RankOf(Level), CGameValuesConfig.Heroes.GetStartRankByRarity(hero.Rarity));
        return new CArenaDefenceHeroTransportData(Cell, hero.ToRecord());
    }

    /// <summary>The lowest rank that allows the level.</summary>
    private static int RankOf(int level) => (level + CHeroesConfig.LevelsPerRank - 1) / CHeroesConfig.LevelsPerRank;
}
