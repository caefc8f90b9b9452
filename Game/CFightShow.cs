using System.Collections;
using Client;
using Engine;
using ServerData;

namespace Game;

/// <summary>
/// Shows the last stage of a chapter, three rounds with a boss at the end, played by the AI on both sides, for developers, tests
/// and benchmarks. The server has a player of its own for each chapter.
/// </summary>
public sealed class CFightShow : Component
{
    /// <summary>The party has no items, so it needs a lead over its enemies to win.</summary>
    private const int LevelLead = 24;

    private const int StageIndex = CCampaignConfig.StagesCount - 1;

    /// <summary>From the end of a fight to the next one. The server gets its result meanwhile.</summary>
    private const float SecondsBetweenFights = CFightController.EndScreenDelay + 3;

    private const float SecondsOfVeiling = 0.5f;

    private static readonly ECellType[] Cells = [ECellType.FrontLeft, ECellType.FlankLeft, ECellType.FlankRight, ECellType.FrontRight, ECellType.Back];

    [Authored] private ProjectContext project = null!;
    [Authored] private EHeroId[] party = [];

    /// <summary>Hides how one fight makes room for the next.</summary>
    [Authored] private CanvasGroup cover = null!;

    private CTimeController? timeController;
    private COracle? narrator;
    private ProjectContext? context;

    public static IEnumerable<ESceneId> Places => AllChapters.Select(chapter => chapter.SceneId);

    /// <summary>Where the fight takes place.</summary>
    public static ESceneId Place { get; set; } = ESceneId.ForestOfNoReturn;

    /// <summary>1 to 3. Keys of these numbers change it.</summary>
    public static int Speed { get; set; } = 1;

    private Container Services => context!.Container;
    private CPlayer Player => Services.Resolve<CPlayer>();

    private static IEnumerable<ServerData.CCampaignChapterConfig> AllChapters
    {
        get
        {
            var chapters = CGameValuesConfig.Campaign.GetDifficulty(ECampaignDifficultyId.Normal).Chapters;
            return Enumerable.Range(0, chapters.Count).Select(chapters.Get);
        }
    }

    protected override void OnStart()
    {
        Objects.KeepAcrossScenes(Object);
        Run(Play());
    }

    protected override void OnUpdate()
    {
        for (var speed = 1; speed <= 3; speed++)
            if (Keyboard.Pressed(Key.Digit0 + speed))
                timeController?.SetTimeScaleIndex(speed - 1);

        // Nobody is there to click stories away.
        if (narrator is { IsActive: true })
            narrator.Hide();
    }

    private IEnumerator Play()
    {
        var chapter = AllChapters.First(chapter => chapter.SceneId == Place);
        var start = new CPreparedStart(project);
        yield return start.Connect($"{nameof(CFightShow)}.{chapter.SceneId}", wishes => Prepare(wishes, chapter));
        context = start.Context;
        if (!start.IsConnected)
            yield break;
        ListenToServices();

        var stage = Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!.Chapters.Get(chapter.Id).Stages[StageIndex];
        while (true)
        {
            yield return Enter(stage);
            yield return Watch();
        }
    }

    private void ListenToServices()
    {
        timeController = Services.Resolve<CTimeController>();
        narrator = Services.Resolve<COracle>();
        Player.Tutorial.SetupDoneSequences(Enum.GetValues<ETutorialSequenceId>());
        var scenes = Services.Resolve<CSceneManager>();
        Listen(scenes.OnGameRestartCalled, () => Objects.Destroy(Object));
    }

    /// <summary>The server gives new players of developers what they want.</summary>
    private void Prepare(CConnectionData wishes, ServerData.CCampaignChapterConfig chapter)
    {
        var level = Math.Min(chapter.GetStage(StageIndex).EnemyLevel * 3 / 2 + LevelLead, CHeroesConfig.MaxRank * CHeroesConfig.LevelsPerRank);
        wishes.SkipTutorial = CGameValuesConfig.TutorialOrder[^1];
        (wishes.unlockDifficulty, wishes.unlockChapter, wishes.unlockStage) = (ECampaignDifficultyId.Normal, (int)chapter.Id, StageIndex);
        wishes.defaultHeroes = Array.ConvertAll(party, id => new CConnectionData.SHeroSettings { id = id, level = level, rank = (level - 1) / CHeroesConfig.LevelsPerRank + 1 });
        wishes.defaultCurrencies = [new CConnectionData.SCurrencySettings { id = ECurrencyId.Energy, value = 10000 }];
    }

    private IEnumerator Enter(CCampaignStage stage)
    {
        var heroes = party.Select(id => Player.Heroes.HeroesList.Last(hero => hero.Id == id)).Take(stage.UnitsCount);
        Player.GameModes.Campaign.SetGameValues(useAutoplay: true, speedIndex: Speed - 1);
        Services.Resolve<CFightStarter>().TryStart(stage, heroes.Zip(Cells).ToDictionary(place => place.Second, CHero? (place) => place.First), EMissionPayment.Energy);
        var scenes = Services.Resolve<CSceneManager>();
        yield return Wait.Until(() => scenes.CurrentStage == stage);
    }

    /// <summary>Shows the fight to its end.</summary>
    private IEnumerator Watch()
    {
        Tweens.Fade(cover, 0, SecondsOfVeiling).OnComplete(() => cover.Object.SetActive(false));
        var isOver = false;
        Objects.FindAll<CFightController>()[0].OnStageFightEnd.AddListener(_ => isOver = true);
        yield return Wait.Until(() => isOver);
        yield return Wait.Seconds(SecondsBetweenFights);

        cover.Object.SetActive(true);
        Tweens.Fade(cover, 1, SecondsOfVeiling);
        yield return Wait.Seconds(SecondsOfVeiling);
    }
}
