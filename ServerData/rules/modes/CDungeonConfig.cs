/*
 * Builds and holds the stages of one dungeon, always working on the end of the list. AddStage must
 * come first, then AddRound, then the enemies and boss setup, since each call goes to the last
 * stage or its last round. The star rating is left to the game mode.
 */
namespace ServerData;

/// <summary>A dungeon or chapter: stages that are played one after the other in the same place.</summary>
public abstract class CDungeonConfig(CGameModeConfig gameMode, ESceneId sceneId)
{
    private readonly List<CStageConfig> stages = [];

    public ESceneId SceneId { get; } = sceneId;

    public int StagesCount => stages.Count;

    /// <summary>
    /// Throws while there are no stages.
    /// </summary>
    public CStageConfig LastStage => stages[^1];

    public CRoundConfig LastRound => LastStage.GetRound(LastStage.RoundsCount - 1);

    public CStageConfig GetStage(int index) => stages[index];

    /// <inheritdoc cref="CGameModeConfig.GetFightStarsRating"/>
    public int GetFightStarsRating(CFightResultInfoTransportData fightResultInfo) => gameMode.GetFightStarsRating(fightResultInfo);

    /// <summary>
    /// StagesCount is read before the stage is added, so the first gets index 0; totalIndex comes
    /// from the caller and may count differently.
    /// </summary>
    public void AddStage(int totalIndex, EFightLayout fightLayout, int enemyLevel) =>
        stages.Add(new CStageConfig(StagesCount, totalIndex, fightLayout, enemyLevel));

    public void AddEntryCost(ECurrencyId currencyId, int amount) => LastStage.AddEntryCost(currencyId, amount);

    public void AddRound() => LastStage.AddRound();

    /// <inheritdoc cref="CRoundConfig.AddEnemy(EHeroId, int, int?)"/>
    public void AddEnemy(EHeroId id, int index = -1, int? customLevel = null) => LastRound.AddEnemy(id, index, customLevel);

    public void AddEmptyEnemy(int index = -1) => LastRound.AddEmptyEnemy(index);

    public void AddBossSetup(EBossSetup setup) => LastRound.AddBossSetup(setup);
}
