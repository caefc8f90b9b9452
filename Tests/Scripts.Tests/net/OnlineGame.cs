using System.Diagnostics;
using Client;
using Engine;
using Server;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>The game's services on the test's clock, and a real server that they ask over TCP.</summary>
internal sealed class OnlineGame : IDisposable, IRealtimeDatabase
{
    private const string Scene = """<scene><SceneContext/><Transform name="loader"/></scene>""";

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    private readonly LentFolders folders = new();
    private readonly ServerOptions options;
    private readonly string config;
    private GameRun game;

    /// <param name="config">What the game's settings say about the server.</param>
    public OnlineGame(string config = "<CConfigServer/>")
    {
        this.config = config;
        options = new ServerOptions { Folder = Folders.Data, IsDeveloper = true };
        Server = LocalServer.Start(options);
        game = Start();
    }

    public LocalServer Server { get; private set; }

    /// <summary>What the server's operators say of it; null when they cannot be asked.</summary>
    public bool? IsServerUp { get; set; } = true;

    /// <summary>The title of the dialog that the player has to answer; null when there is none.</summary>
    public string? Dialog => game.Resolve<CPersistentMenuManager>().GetMenu<CDialogMenu>(EMenuId.Dialog) is { IsActive: true } ? game.TextOf("title") : null;

    /// <summary>How often the player wanted the game to begin again.</summary>
    public int CountRestarts { get; private set; }

    /// <summary>What the analytics know of the way into the game.</summary>
    public List<CAnalytics.EFirstTechnicalFlow> Steps { get; } = [];

    public CServerHits Hits => game.Resolve<CServerHits>();
    public CPlayer Player => game.Resolve<CPlayer>();
    public CServerWaitingScreen WaitingScreen => game.Resolve<CServerWaitingScreen>();

    public void Dispose()
    {
        game.Dispose();
        Server.Dispose();
        folders.Dispose();
    }

    public async Task<string?> Read(params string[] path) => path is ["ServerStatus"]
        ? IsServerUp switch { true => "1", false => "0", null => null }
        : await Server.Database.Read(path);

    public void Click(string name) => game.Click(name);

    /// <summary>The game goes on without waiting for anybody.</summary>
    public void Run(float seconds) => game.Run(seconds);

    /// <summary>The game goes on until something has come from the server.</summary>
    public void Await(Func<bool> condition)
    {
        for (var start = Stopwatch.GetTimestamp(); !condition(); Thread.Sleep(1))
        {
            Assert.True(Stopwatch.GetElapsedTime(start) < Patience, "The server has not answered in time");
            game.Step();
        }
    }

    public T Resolve<T>() => game.Resolve<T>();

    /// <summary>Loads as the game does at its start, or when it starts again.</summary>
    public bool Connect()
    {
        var connection = game.Resolve<CServerConnection>();
        var routine = game.Find<Transform>("loader").Run(connection.Connect(_ => { }));
        Await(() => routine.IsDone);
        return connection.IsConnected;
    }

    /// <summary>Asks as a screen does, and waits for the answer.</summary>
    public TResponse Ask<TRequest, TResponse>(TRequest request) where TRequest : CHitRequestBase, IAnsweredBy<TResponse> where TResponse : CHitResponseBase
    {
        TResponse? response = null;
        Hits.Hit<TRequest, TResponse>(request).SuccessCallback(answer => response = answer).ErrorCallback(error => Assert.Fail($"The server answers {error}")).Go();
        Await(() => response != null);
        return response!;
    }

    /// <summary>The player quits and starts the game again.</summary>
    public void Restart()
    {
        game.Dispose();
        game = Start();
    }

    public void StopServer() => Server.Dispose();

    public void StartServer() => Server = LocalServer.Start(options with { Port = Server.Address.Port });

    private GameRun Start()
    {
        var run = Headless.Start(bindings: Bind, content: new BareContent());
        ProjectContext.Start(Content.Find<ProjectContext>("Services")!);
        var loading = Scenes.Load("Online");
        run.RunUntil(() => loading.IsDone, within: 1);
        run.Resolve<CSceneManager>().OnGameRestartCalled.AddListener(() => CountRestarts++);
        return run;
    }

    private void Bind(Container container)
    {
        Content.Add(new TextSource(("Scenes/Online", Scene), ("Configs/ConfigServer", config)));
        container.Bind<CBundleManagerBase>().NewComponent<BareBundles>();
        container.Bind<CAnalytics>().Given(new Analytics(Steps));
        container.Bind<IRealtimeDatabase>().Given(this);
        container.Bind<CSceneManager>().As<IScenes>().NewComponent<NoScenes>();
    }

    /// <summary>Nobody sees the fights.</summary>
    private sealed class NoScenes : StayingSceneManager
    {
        public override void LoadStage(CStage stage, CHero?[] playerHeroes, bool isTutorial, Action? callback) => CurrentStage = stage;
    }

    private sealed class Analytics(List<CAnalytics.EFirstTechnicalFlow> steps) : CAnalytics(new CAnalyticsProviderFirebase())
    {
        public override void FirstTechnicalFlow(EFirstTechnicalFlow step) => steps.Add(step);
    }
}
