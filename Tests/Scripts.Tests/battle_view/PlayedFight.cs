using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>A player goes from the main menu into fights and plays them on the screen.</summary>
internal sealed class PlayedFight : IDisposable
{
    private const float LongestLoad = 60;
    private const float LongestFight = 200;

    private static readonly ECellType[] Cells = [ECellType.FrontLeft, ECellType.FlankLeft, ECellType.FlankRight, ECellType.FrontRight, ECellType.Back];

    /// <param name="prepare">What the player has besides strong heroes and energy.</param>
    public PlayedFight(Action<CConnectionData>? prepare = null, int level = 30, bool window = false, bool lessons = false, params EHeroId[] party)
    {
        if (party.Length == 0)
            party = [EHeroId.Samurai, EHeroId.PrincessOfHealing, EHeroId.Valkyrie, EHeroId.Leonidas, EHeroId.Paladin];
        Game = new TestGame(wishes =>
        {
            wishes.SkipTutorial = CGameValuesConfig.TutorialOrder[^1];
            (wishes.unlockDifficulty, wishes.unlockChapter, wishes.unlockStage) = (ECampaignDifficultyId.Normal, 2, 5);
            wishes.defaultHeroes = Array.ConvertAll(party, id => new CConnectionData.SHeroSettings { id = id, level = level, rank = (level - 1) / CHeroesConfig.LevelsPerRank + 1 });
            wishes.defaultCurrencies = [new CConnectionData.SCurrencySettings { id = ECurrencyId.Energy, value = 100 }];
            prepare?.Invoke(wishes);
        }, window: window, lessons: lessons);
        Party = [.. party.Select(id => Player.Heroes.HeroesList.Last(hero => hero.Id == id))];
    }

    public TestGame Game { get; }
    public CHero[] Party { get; }
    public CPlayer Player => Game.Player;
    public GameRun Run => Game.Run;

    /// <summary>The running fight.</summary>
    public CFightController Fight { get; private set; } = null!;

    public CPlayerController Hand => Run.Find<CPlayerController>();

    public CCampaignStage Stage(ECampaignChapterId chapter, int index) =>
        Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!.Chapters.Get(chapter).Stages[index];

    /// <summary>Goes there and waits until the party stands at its first place.</summary>
    public void Enter(CStage stage, bool autoplay = false, CMultiBattleSettings? multiBattle = null)
    {
        Player.GameModes.Campaign.SetGameValues(autoplay, speedIndex: 0);
        Player.GameModes.ItemDungeons.SetGameValues(autoplay, speedIndex: 0);
        Player.GameModes.Arena.SetGameValues(autoplay, speedIndex: 0);
        var places = Party.Take(stage.UnitsCount).Zip(Cells).ToDictionary(place => place.Second, CHero? (place) => place.First);
        Assert.True(Game.Resolve<CFightStarter>().TryStart(stage, places, EMissionPayment.Energy, multiBattle));
        Arrive(stage);
    }

    /// <summary>Fights the weakest opponent who is left. The first visit needs a defence.</summary>
    public void EnterArena()
    {
        var arena = Player.GameModes.Arena;
        if (!arena.Defense.IsSet)
            arena.SetupNewDefence(Party.Zip(Cells).ToDictionary(place => place.Second, CHero? (place) => place.First));
        if (arena.GetCountRemainingStage() == 0)
            arena.GenerateNewEnemies(null!, EArenaRefreshPayment.Free, null);
        Enter(arena.GetStage(arena.Enemies!.First(enemy => !enemy.IsWon).Index));
    }

    /// <summary>Waits for the fight that has been started.</summary>
    public void Arrive(CStage stage)
    {
        Run.RunUntil(() => Game.Resolve<CSceneManager>().CurrentStage == stage && Objects.FindAll<CFightController>().Length == 1, LongestLoad);
        Fight = Run.Find<CFightController>();
    }

    /// <summary>Waits for another fight on the same stage.</summary>
    public void ArriveAgain()
    {
        var (last, stage) = (Fight, Fight.Stage);
        Run.RunUntil(() => !last.Exists(), LongestLoad);
        Arrive(stage);
    }

    /// <summary>Waits until the player has to choose.</summary>
    public void AwaitTurn() => Unseen(() => Run.RunUntil(() => Hand.SelectedSkill != null, LongestFight));

    /// <summary>Waits until a menu of the fight is the uppermost one and can be used.</summary>
    public void AwaitMenu(EMenuId menu)
    {
        var menus = Run.Find<CGameMenuManager>();
        Unseen(() =>
        {
            Run.RunUntil(() => menus.OpenedMenus is [.., CMenu { MenuState: EMenuState.Opened } top] && top.Id == menu, LongestFight);
            Run.Run(seconds: 2);
        });
    }

    /// <summary>Lets the heroes fight by themselves, fast, until the result is there.</summary>
    public void Win()
    {
        Hand.SetAutoplay(true);
        Fight.TimeController.SetTimescale(50);
        AwaitMenu(EMenuId.FightResultMenu);
        Assert.True(Fight.IsSuccess);
    }

    /// <summary>Drawing the place takes longest by far.</summary>
    private void Unseen(Action wait)
    {
        var camera = Run.Find<CCameraManager>();
        camera.EnableCamera(false);
        wait();
        camera.EnableCamera(true);
    }

    public void Dispose() => Game.Dispose();
}
