using System.Net;
using Client;
using Engine;
using Server;
using ServerData;
using VornEngine;

namespace Game;

/// <summary>Runs the game's server inside the game, with a store to try, and tells where it is, unless another one was named.</summary>
public sealed class CGameServerInstaller : Installer
{
    /// <summary>A server that runs by itself; null for the game's own.</summary>
    public static IPEndPoint? OtherServer { get; set; }

    /// <summary>The game's own server lets anybody be who they want and have what they want.</summary>
    public static bool IsForDevelopers { get; set; }

    public override void InstallBindings()
    {
        if (OtherServer != null)
        {
            Container.Bind<IRealtimeDatabase>().Given(new CServerRecords(OtherServer, Folders.Data));
            return;
        }

        // It starts while the game's other services are made.
        var options = new ServerOptions { Folder = Folders.Data, IsDeveloper = IsForDevelopers };
        var starting = Container.IsValidating ? null : Task.Run(() => LocalServer.Start(options));
        Container.Bind<LocalServer>().As<IDisposable>().From(_ => starting!.GetAwaiter().GetResult());
        Container.Bind<IRealtimeDatabase>().From(services => services.Resolve<LocalServer>().Database);
        Container.Bind<ITestPayments>().From(services => services.Resolve<LocalServer>().Payments);
        Container.Bind<IStore>().NewComponent<CTestStore>().Lazy();
    }
}
