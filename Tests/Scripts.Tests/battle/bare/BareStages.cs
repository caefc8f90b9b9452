using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

/// <summary>Plays whole stages as the game does, from the request to the result.</summary>
internal sealed class BareStages : IDisposable
{
    /// <summary>The game's time runs this much faster than life.</summary>
    private const float Speed = 1000;

    private const int SecondsPerDay = 86_400;

    private static readonly ECellType[] Cells = [ECellType.FrontLeft, ECellType.FlankLeft, ECellType.FlankRight, ECellType.FrontRight, ECellType.Back];

    private readonly BareSceneManager scenes;
    private EFightFinishType finishType;

    /// <param name="server">A server of its own answers. Without one nobody pays for a fight, and nobody hears of its end.</param>
    public BareStages(bool server = true)
    {
        Game = BareGame.Start(server: server);
        scenes = (BareSceneManager)Game.Resolve<CSceneManager>();
        Player = Game.Resolve<CPlayer>();
        if (server)
            Server.Connect(Player);
        else
            Player.SetupTransportData(NewRecord(), newlyGeneratedEnergyCount: 0);
        Player.Tutorial.SetupDoneSequences(Enum.GetValues<ETutorialSequenceId>());
    }

    public GameRun Game { get; }
    public CPlayer Player { get; }
    public LocalHits Server => Game.Resolve<LocalHits>();

    /// <summary>The running fight, or the last one.</summary>
    public CFightController Fight { get; private set; } = null!;

    /// <summary>The last blow has fallen.</summary>
    public bool IsOver => finishType != EFightFinishType.None;

    /// <summary>What the player has been told of the last fight; none before that.</summary>
    public CFightOutcome? Result => Game.Find<ResultMenu>().Outcome;

    /// <summary>Pays for a stage and enters it.</summary>
    public void Enter(CCampaignStage stage, params CHero[] party)
    {
        Player.GameModes.Campaign.SetGameValues(useAutoplay: true, speedIndex: 0);
        if (!Game.Resolve<CFightStarter>().TryStart(stage, ToPlaces(party), EMissionPayment.Energy))
            throw new InvalidOperationException($"nobody can pay for stage {stage.Index}");
        Watch();
    }

    /// <summary>Enters a stage without asking anybody. The party takes the front first.</summary>
    public void Open(CCampaignStage stage, params CHero[] party)
    {
        (Game.Resolve<CServerHits>() as BareServer)?.Forget();
        Player.GameModes.Campaign.SetGameValues(useAutoplay: true, speedIndex: 0);
        Player.CurrentFightInfo.SetData(ToPlaces(party), stage.CampaignChapter, stage.Index, stage.FightLayout, EGameMode.Campaign, EMissionPayment.Energy);
        Begin(stage);
    }

    /// <summary>Enters the stage that the player's next fight is about.</summary>
    public void Begin(CStage stage)
    {
        scenes.Enter(stage);
        Watch();
    }

    private static Dictionary<ECellType, CHero?> ToPlaces(CHero[] party) => party.Zip(Cells).ToDictionary(place => place.Second, CHero? (place) => place.First);

    private void Watch()
    {
        finishType = EFightFinishType.None;
        Game.Step(2);
        Game.Resolve<COracle>().Hide();     // nobody listens to the story
        Fight = Game.Find<CFightController>();
        HideDisplays();
        Fight.OnStageFightEnd.AddListener(Finish);
        Fight.TimeController.SetTimescale(Speed);
    }

    /// <summary>Nobody looks, and bars, turn cards and canvases would take a quarter of the time.</summary>
    private void HideDisplays()
    {
        foreach (var canvas in Fight.Object.GetAllInChildren<Canvas>())
            canvas.Enabled = false;
        Game.Find<CHeroBarController>().Object.SetActive(false);
        Game.Find<CHud>().Object.SetActive(false);
    }

    /// <summary>Waits for the last blow.</summary>
    public EFightFinishType PlayToEnd()
    {
        while (!IsOver)
            Game.Step();
        return finishType;
    }

    /// <summary>Waits until the player is told how it has ended.</summary>
    public CFightOutcome PlayToResult()
    {
        Game.RunUntil(() => Result != null, within: 600);
        return Result!;
    }

    public void Dispose() => Game.Dispose();

    private static CPlayerTransportData NewRecord()
    {
        var record = new Server.Player { Now = new Server.Moment(DateTimeOffset.UtcNow.ToUnixTimeSeconds(), SecondsPerDay, null) };
        record.Begin();
        record.TryBeginDay();
        return record.ToRecord();
    }

    private void Finish(EFightFinishType type) => finishType = type;
}
