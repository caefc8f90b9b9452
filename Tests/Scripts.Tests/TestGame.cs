using System.Diagnostics;
using Client;
using ContentBuilder;
using Engine;
using Game;
using Server;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>
/// The game as players have it, on the test's clock: its services, its server and a prepared player, who stands in the main
/// menu. Requests are answered at once, unless <see cref="AnswerLater"/> says otherwise.
/// </summary>
/// <example><code>
/// using var game = new TestGame(player => player.defaultCurrencies = [new() { id = ECurrencyId.Gold, value = 2000 }]);
/// game.Open(EMenuId.ShopMenu);
/// game.Click("buy");
/// Assert.Equal("1,240", game.TextOf("amount"));
/// </code></example>
internal sealed class TestGame : IDisposable
{
    /// <summary>Longer than a menu takes to come or go, curtain included.</summary>
    private const float Movement = 0.6f;

    private const float LongestLoad = 20;

    /// <summary>The scene that leads players into the game.</summary>
    private const string RealStart = "Start";

    private readonly LentFolders folders = new();
    private readonly Action<CConnectionData>? prepare;
    private readonly string scene;
    private readonly bool hasWindow;
    private readonly bool hasOffers;
    private readonly bool hasLessons;
    private readonly bool isOnline;
    private readonly Action<Container>? replace;
    private readonly SortedSet<string> missingTexts = [];
    private readonly DateTime noon = UtcClock.Now.Date.AddHours(12);
    private readonly long start = Stopwatch.GetTimestamp();
    private LocalServer server;

    /// <param name="prepare">What the player has from the start: heroes, currencies, finished lessons, won stages.</param>
    /// <param name="scene">Where the player stands. "Start" lets him come there as players do.</param>
    /// <param name="window">Shows a real window, for pictures.</param>
    /// <param name="replace">Binds what takes the place of the game's own services.</param>
    /// <param name="offers">Lets daily gifts and offers of the shop greet the player in the main menu.</param>
    /// <param name="lessons">Lets the tutorial teach what the player has not learned yet.</param>
    /// <param name="online">The game's own connection asks the server, as players have it. Its answers take a moment.</param>
    public TestGame(
        Action<CConnectionData>? prepare = null, string scene = "MainMenu", bool window = false, Action<Container>? replace = null, bool offers = false,
        bool lessons = false, bool online = false)
    {
        (this.prepare, this.scene, hasWindow, this.replace, hasOffers, hasLessons, isOnline) = (prepare, scene, window, replace, offers, lessons, online);
        CTranslation.TextMissing.Add(NoteMissingText);
        server = StartServer(clockOffset: 0);
        try
        {
            Begin();
        }
        catch
        {
            // Nobody gets this object to dispose of it, and no other test could begin.
            Dispose();
            throw;
        }
    }

    /// <summary>Clicks, keys, frames and pictures.</summary>
    public GameRun Run { get; private set; } = null!;

    public CPlayer Player => Run.Resolve<CPlayer>();
    public CMainMenuManager Menus => Run.Resolve<CMainMenuManager>();

    /// <summary>What the server does wrong on purpose.</summary>
    public ServerFaults Faults
    {
        get => server.Faults;
        set => server.Faults = value;
    }

    public T Resolve<T>() => Run.Resolve<T>();

    /// <summary>Until the next restart the server takes its time. Nothing covers the screen meanwhile.</summary>
    public void AnswerLater(float seconds) => Run.Resolve<LocalHits>().Delay = seconds;

    /// <summary>Opens a menu of the main menu and waits until it is there.</summary>
    /// <param name="opener">For menus that have to know what they are about.</param>
    public void Open(EMenuId menu, Action<TestGame>? opener = null)
    {
        if (opener != null)
            opener(this);
        else
            Menus.OpenMenu<CMenu>(menu);
        Run.RunUntil(() => Menus.GetMenu<CMenu>(menu)!.MenuState == EMenuState.Opened, within: 5);
        Run.Step(2);
    }

    /// <summary>Clicks and waits until what follows has moved to its place.</summary>
    public void Click(string nameOrPath)
    {
        Run.Click(nameOrPath);
        Run.Run(Movement);
    }

    public string TextOf(string name) => Run.TextOf(name);

    /// <summary>The player quits and starts the game again.</summary>
    /// <param name="clockOffset">By how many seconds the server's clock is then ahead.</param>
    public void Restart(long clockOffset = 0)
    {
        var speed = Run.FramesPerSecond;
        Run.Dispose();
        server.Dispose();
        server = StartServer(clockOffset);
        Begin();
        Run.FramesPerSecond = speed;        // not before: a server on a busy disk takes longer than the few frames of a slow machine
    }

    public void Dispose()
    {
        try
        {
            Run?.Dispose();
            Assert.True(missingTexts.Count == 0, $"These texts are missing: {string.Join(", ", missingTexts)}");
        }
        finally
        {
            CTranslation.TextMissing.Remove(NoteMissingText);
            CGameServerInstaller.OtherServer = null;
            server.Dispose();
            folders.Dispose();
        }
    }

    private static LocalServer StartServer(long clockOffset) =>
        LocalServer.Start(new ServerOptions { Folder = Folders.Data, IsDeveloper = true, ClockOffset = clockOffset });

    private void Begin()
    {
        // Content files name classes of these assemblies; this loads them.
        GC.KeepAlive((typeof(CConfigBuild), typeof(CPreparationScreen)));
        CGameServerInstaller.OtherServer = server.Address;
        Run = hasWindow ? Windowed.Start(1280, 720, bindings: Bind) : Headless.Start(bindings: Bind);
        if (scene == RealStart)
        {
            BeginAsPlayersDo();
            return;
        }

        ContentBuild.Open();
        prepare?.Invoke(CConfigServer.Instance!.ConnectionData);
        var services = ProjectContext.Start(Content.Find<ProjectContext>("Project")!);

        var connection = Run.Resolve<CServerConnection>();
        var connecting = services.Run(connection.Connect(_ => { }));
        Run.RunUntil(() => connecting.IsDone, LongestLoad);
        Assert.True(connection.IsConnected);
        HoldBack();
        var loading = Scenes.Load(scene);
        Run.RunUntil(() => loading.IsDone, LongestLoad);
        Run.Step();
    }

    /// <summary>Only the bundles that the game opens by itself are open.</summary>
    private void BeginAsPlayersDo()
    {
        ContentBuild.Ensure();
        Resources.Open();
        prepare?.Invoke(CConfigServer.Instance!.ConnectionData);
        Scenes.Load(RealStart);
        Run.RunUntil(() => Scenes.Active.Name is "MainMenu" or "Manor", LongestLoad);
        HoldBack();
        Run.Run(seconds: 1);
    }

    /// <summary>Neither lessons nor offers come between a test and its subject.</summary>
    private void HoldBack()
    {
        var player = Run.Resolve<CPlayer>();
        if (!hasLessons)
            player.Tutorial.SetupDoneSequences(Enum.GetValues<ETutorialSequenceId>());
        if (hasOffers)
            return;

        player.DepletePopupTimer();
        player.DailyRewards.SetupTransportData(player.DailyRewards.LastDailyRewardClaimed, CTime.GetTime().Date);
    }

    private void NoteMissingText(string key) => missingTexts.Add(key);

    private void Bind(Container container)
    {
        // No day ends in the middle of a test, at whatever time it runs.
        UtcClock.Use(() => noon + Stopwatch.GetElapsedTime(start));
        if (isOnline)
            container.Bind<CServerHits>().NewComponent<PacedHits>();
        else
            container.Bind<CServerHits>().As<LocalHits>().NewComponent<LocalHits>(server);
        container.Bind<ITestPayments>().Given(server.Payments);
        container.Bind<IStore>().NewComponent<CTestStore>();
        replace?.Invoke(container);
    }

    /// <summary>The test's clock is faster than any server, so frames take a moment while a request is on its way.</summary>
    private sealed class PacedHits : CServerHits
    {
        protected override void OnUpdate()
        {
            if (IsAnyHitProcessing)
                Thread.Sleep(1);
            base.OnUpdate();
        }
    }
}
