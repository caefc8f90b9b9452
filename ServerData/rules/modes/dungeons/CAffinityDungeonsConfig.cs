/*
 * Builds a list of dungeons step by step, where each call adds to what was added last. AddDungeon
 * appends a dungeon, and AddStage, AddRound, AddEnemy and AddEmptyEnemy then work on LastDungeon,
 * so their order in the constructor decides where an enemy ends up. The field and property
 * initialisers run before the constructor body, so the list and both formulas are ready by then.
 */
namespace ServerData;

/// <summary>
/// Dungeons of one affinity each that open on fixed weekdays. Nothing leads to them yet; the first one has a stage to try.
/// </summary>
public sealed class CAffinityDungeonsConfig : CGameModeConfig
{
    private readonly List<CAffinityDungeonConfig> dungeons = [];

    public CAffinityDungeonsConfig()
    {
        AddDungeon(EAffinity.Fire, ESceneId.ForestOfNoReturn, [DayOfWeek.Monday, DayOfWeek.Tuesday]);
        AddStage(EFightLayout.FiveManLayout);
        AddRound();
        AddEmptyEnemy();
        AddEnemy(EHeroId.Peasant);

        // These two dungeons get no stage, as no AddStage follows either of them.
        AddDungeon(EAffinity.Air, ESceneId.ForestOfNoReturn, [DayOfWeek.Wednesday]);
        AddDungeon(EAffinity.Water, ESceneId.ForestOfNoReturn, [DayOfWeek.Saturday, DayOfWeek.Sunday]);
    }

    public override CValueConfig StageEnergyEntryCostValueConfig { get; } = new CFormulaValueConfig(index => index, 0, 0);

    public override CValueConfig StageEnemyLevelValueConfig { get; } = new CFormulaValueConfig(index => index, 0, 0);

    public int Count => dungeons.Count;

    /// <summary>
    /// Needs at least one dungeon: on an empty list the index throws.
    /// </summary>
    public CAffinityDungeonConfig LastDungeon => dungeons[^1];

    public CAffinityDungeonConfig GetDungeonConfig(int index) => dungeons[index];

    public override int GetFightStarsRating(CFightResultInfoTransportData fightResultInfo) => MaxStarsCount;

    public void AddDungeon(EAffinity affinity, ESceneId sceneId, DayOfWeek[] openDays) =>
        dungeons.Add(new CAffinityDungeonConfig(this, affinity, sceneId, openDays));

    public void AddStage(EFightLayout fightLayout)
    {
        // Taken before the stage is added, because adding raises the count. Level and energy cost
        // thus use the same zero-based index.
        var index = LastDungeon.StagesCount;
        LastDungeon.AddStage(index, fightLayout, (int)StageEnemyLevelValueConfig.LevelValue(index));
        LastDungeon.AddEntryCost(ECurrencyId.Energy, (int)StageEnergyEntryCostValueConfig.LevelValue(index));
    }

    public void AddRound() => LastDungeon.AddRound();

    public void AddEnemy(EHeroId id, int index = -1) => LastDungeon.AddEnemy(id, index);

    public void AddEmptyEnemy(int index = -1) => LastDungeon.AddEmptyEnemy(index);
}
