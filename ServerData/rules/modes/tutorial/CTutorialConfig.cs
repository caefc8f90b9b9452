/*
 * Defines one chapter with a single stage of three rounds, and gives the quest indices at which
 * lessons start. The constructor builds the fight in sequence: chapter, stage, round, then the
 * enemies of that round, each call going to what was added last. The quest indices are kept apart
 * from this and are read from the progression quests config on each access.
 */
namespace ServerData;

/// <summary>
/// The scripted fight of a new player. It also names the missions at which the later lessons begin, so that nobody has to
/// know their places in the chain.
/// </summary>
public sealed class CTutorialConfig : CGameModeConfig
{
    /// <summary>
    /// These stage indices are literals; unlike the quest indices below, they do not move when the
    /// chain of quests changes.
    /// </summary>
    public const int FirstLevelUpStartStageIndex = 2;
    public const int SecondLevelUpStartStageIndex = 6;
    public const int SecondSummoningStartStageIndex = 9;
    public const int ShowNotificationStageIndex = 6;

    public CTutorialConfig()
    {
        Chapters = new(StageEnergyEntryCostValueConfig, StageEnemyLevelValueConfig);
        AddChapter(ETutorialChapterId.Chapter1, ESceneId.Manor);
        Chapters.AddStage(EFightLayout.ThreeManLayout);

        Chapters.AddRound();
        // Slots are given by number, so the lone enemy stands in slot 1, the middle of slots 0 to
        // 2.
        Chapters.AddEnemy(EHeroId.HornedDawnChampion, 1);

        Chapters.AddRound();
        Chapters.AddEnemy(EHeroId.HornedDawnCultist, 0);
        Chapters.AddEnemy(EHeroId.HornedDawnChampion, 1);
        Chapters.AddEnemy(EHeroId.HornedDawnCultist, 2);

        Chapters.AddRound();
        // Its own level of 80 replaces the level 1 that the formula gives for a stage.
        Chapters.AddEnemy(EHeroId.CerberusBoss, 1, customLevel: 80);
    }

    public static int FirstLevelUpProgressionQuestIndex => Missions.FirstLevelUpProgressionQuest.Index;
    /// <summary>
    /// The next quest is found by position: if the lesson's quest has index 12, this is 13.
    /// </summary>
    public static int FirstLevelUpNextProgressionQuestIndex => FirstLevelUpProgressionQuestIndex + 1;
    public static int SecondLevelUpProgressionQuestIndex => Missions.SecondLevelUpProgressionQuest.Index;
    public static int SecondLevelUpNextProgressionQuestIndex => SecondLevelUpProgressionQuestIndex + 1;
    public static int RankUpStartProgressionQuestIndex => Missions.RankUpStartProgressionQuest.Index;
    public static int RankUpGoToHeroesMenuProgressionQuestIndex => Missions.RankUpGoToHeroesMenuProgressionQuest.Index;
    public static int ProgressionQuestAfterLevelUpProgressionQuestIndex => Missions.ProgressionQuestAfterLevelUpProgressionQuest.Index;
    public static int ShowNotificationProgressionQuestIndex => Missions.ShowNotificationTutorialProgressionQuest.Index;

    public override CValueConfig StageEnergyEntryCostValueConfig { get; } = new CFormulaValueConfig(_ => 0, 0, 0);

    public override CValueConfig StageEnemyLevelValueConfig { get; } = new CFormulaValueConfig(_ => 1, 0, 0);

    public CDungeonsConfig<ETutorialChapterId, CTutorialChapterConfig> Chapters { get; }

    /// <summary>
    /// Looked up at each call and not stored, so CGameValuesConfig must hold its quests config
    /// before an index is read.
    /// </summary>
    private static CProgressionQuestsConfig Missions => CGameValuesConfig.ProgressionQuestsConfig;

    public void AddChapter(ETutorialChapterId id, ESceneId sceneId) => Chapters.Add(id, new CTutorialChapterConfig(this, id, sceneId));

    public override int GetFightStarsRating(CFightResultInfoTransportData fightResultInfo) => 0;
}
