using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

/// <summary>Plays whole stages as the game does, from the request to the result, against a server of its own.</summary>
internal sealed class BareStages : IDisposable
{
    /// <summary>The game's time runs this much faster than life.</summary>
    private const float Speed = 1000;

    private readonly BareSceneManager scenes;

    public BareStages()
    {
        Game = BareGame.Start(server: true);
        scenes = (BareSceneManager)Game.Resolve<CSceneManager>();
        Server = Game.Resolve<LocalHits>();
        Player = Game.Resolve<CPlayer>();
        Server.Connect(Player);
    }

    public GameRun Game { get; }
    public CPlayer Player { get; }
    public LocalHits Server { get; }

    /// <summary>The running fight, or the last one.</summary>
    public CFightController Fight => Game.Find<CFightController>();

    public ResultMenu Result => Game.Find<ResultMenu>();

    /// <summary>Pays for a stage and enters it. The party stands in the order of the cells.</summary>
    public void Enter(CCampaignStage stage, params CHero[] party)
    {
        var chapter = stage.CampaignChapter;
        ECellType[] cells = [ECellType.FrontLeft, ECellType.FlankLeft, ECellType.FlankRight, ECellType.FrontRight, ECellType.Back];
        var places = party.Zip(cells).ToDictionary(place => place.Second, CHero? (place) => place.First);
        var request = new CStartFightHitRequest(
            EGameMode.Campaign, EItemDungeonId.None, chapter.Difficulty.Id, chapter.Id, ETutorialChapterId.None, stage.Index,
            [.. places.Select(place => new CDungeonHero(place.Value!.Uid, place.Key))], EMissionPayment.Energy, null, 0, Player.PlayerCurrencies.LastEnergyRefreshTimestamp, canSavePlayedHeroes: true);
        Server.Hit<CStartFightHitRequest, CStartFightHitResponse>(request)
            .ErrorCallback(error => throw new InvalidOperationException($"the server does not let anybody into stage {stage.Index}: {error}"))
            .Go();

        Player.PlayerCurrencies.TryToSpendCurrencies(stage.EntryCosts, CAnalytics.ECurrencyChangedSource.Fight);
        Player.GameModes.Campaign.SetGameValues(useAutoplay: true, speedIndex: 0);
        Player.CurrentFightInfo.SetData(places, chapter, stage.Index, stage.FightLayout, EGameMode.Campaign, EMissionPayment.Energy);
        scenes.Enter(stage);
        Game.Step(2);
        Fight.TimeController.SetTimescale(Speed);
    }

    /// <summary>Waits until the player is told how it has ended.</summary>
    public ResultMenu PlayToResult()
    {
        Game.RunUntil(() => Result.IsOpen, within: 600);
        return Result;
    }

    public void Dispose() => Game.Dispose();
}
