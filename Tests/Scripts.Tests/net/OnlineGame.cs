using System.Diagnostics;
using Client;
using Engine;
using Server;
using VornEngine;

namespace Scripts.Tests;

/// <summary>The game's services on the test's clock, and a real server that they ask over TCP.</summary>
internal sealed class OnlineGame : IDisposable, IRealtimeDatabase
{
    private const string Scene = """
        <scene>
          <SceneContext><with.CPlayerInstaller/><with.CServerInstaller serverWaitingScreen="ServerWaitingScreen"/></SceneContext>
          <Transform name="loader"/>
        </scene>
        """;

    private const string Menus = """
        <CPersistentMenuManager transitionScreen="@curtain" inGameMenus="@dialog">
          <with.Canvas/>
          <with.Raycaster/>
          <Image name="curtain" active="false"/>
          <CDialogMenu name="dialog" id="Dialog" closeButton="@close" backgroundCloseButton="@behind" title="@title" text="@text"
                       leftText="@text" rightText="@text" greenSprite="Frames/ButtonGreen" blueSprite="Frames/ButtonBlue">
            <oneButtonChoiceButton canvasGroup="@answer" button="@answer" image="@answer" buttonText="@caption"/>
            <leftButton canvasGroup="@answer" button="@answer" image="@answer" buttonText="@caption"/>
            <rightButton canvasGroup="@answer" button="@answer" image="@answer" buttonText="@caption"/>
            <Button name="behind"/>
            <Button name="close"/>
            <Label name="title"/>
            <Label name="text"/>
            <Image name="answer"><with.Button/><with.CanvasGroup/><Label name="caption"/></Image>
          </CDialogMenu>
        </CPersistentMenuManager>
        """;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    private readonly LentFolders folders = new();
    private readonly ServerOptions options;
    private readonly string config;
    private readonly GameRun game;

    /// <param name="config">What the game's settings say about the server.</param>
    public OnlineGame(string config = "<CConfigServer/>")
    {
        this.config = config;
        options = new ServerOptions { Folder = Folders.Data, IsDeveloper = true };
        Server = LocalServer.Start(options);
        game = Headless.Start("Online", Bind, new BareContent());
    }

    public LocalServer Server { get; private set; }

    /// <summary>What the server's operators say of it; null when they cannot be asked.</summary>
    public bool? IsServerUp { get; set; } = true;

    /// <summary>The title of the dialog that the player has to answer; null when there is none.</summary>
    public string? Dialog => game.Resolve<CPersistentMenuManager>().GetMenu<CDialogMenu>(EMenuId.Dialog) is { IsActive: true } ? game.TextOf("title") : null;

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

    /// <summary>An error of the log that belongs to the test.</summary>
    public void Expect(string logPart) => game.Expect(logPart);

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

    public void StopServer() => Server.Dispose();

    public void StartServer() => Server = LocalServer.Start(options with { Port = Server.Address.Port });

    private void Bind(Container container)
    {
        Content.Add(new TextSource(("Scenes/Online", Scene), ("Templates/TestMenus", Menus), ("Configs/ConfigServer", config)));
        var configs = Content.Find<CQrConfigsManager>("All")!;
        configs.Init();
        container.Bind<CQrConfigsManager>().Given(configs);
        container.Bind<CCipherKeyMaterial>().Given(CCipherKeyStore.Open(Folders.Data));
        container.Bind<CBundleManagerBase>().NewComponent<BareBundles>();
        CStandInInstaller.Bind(container);
        CMediaInstaller.Bind(container);
        container.Bind<CSkillConfigManager>();
        container.Bind<CSaveController>();
        container.Bind<CQrTranslation>();
        container.Bind<CDialogController>();
        container.Bind<CErrorMessageManager>();
        container.Bind<CTooltipManager>().As<IInitializable>().NewComponent<CTooltipManager>();
        container.Bind<IMenuInstantiator>().New<CMenuInstatiator>();
        container.Bind<CPersistentMenuManager>().As<IInitializable>().FromTemplate(Content.Find<CPersistentMenuManager>("TestMenus")!);
        container.Bind<IRealtimeDatabase>().Given(this);
    }
}
