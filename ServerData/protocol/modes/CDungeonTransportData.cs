namespace ServerData;

/// <summary>Progress in one dungeon or chapter, with the parties last used there.</summary>
public sealed class CDungeonTransportData(
    int id, CStageTransportData[] stages, CDungeonHeroTransportData[] heroes,
    CDungeonHeroTransportData[]? multiBattleHeroes)
{
    /// <summary>Belongs to the enumeration of the mode that holds this dungeon.</summary>
    public int Id { get; private set; } = id;

    public CStageTransportData[] Stages { get; private set; } = stages;
    public CDungeonHeroTransportData[] Heroes { get; private set; } = heroes;

    /// <summary>Null before the first multi-battle here.</summary>
    public CDungeonHeroTransportData[]? MultiBattleHeroes { get; private set; } = multiBattleHeroes;

    public CStageTransportData GetStage(int index) => Stages[index];
}
