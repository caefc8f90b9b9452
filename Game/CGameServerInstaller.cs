using System.Net;
using Engine;
using Server;
using ServerData;
using VornEngine;

namespace Game;

/// <summary>Runs the game's server inside the game, unless another one was named. The secrets of this installation let them understand each other.</summary>
public sealed class CGameServerInstaller : Installer
{
    /// <summary>A server that runs by itself; null for the game's own.</summary>
    public static IPEndPoint? OtherServer { get; set; }

    public override void InstallBindings()
    {
        Container.Bind<CCipherKeyMaterial>().From(_ => CCipherKeyStore.Open(Folders.Data));
        if (OtherServer != null)
        {
            Container.Bind<IRealtimeDatabase>().Given(new CLocalRealtimeDatabase(OtherServer));
            return;
        }

        Container.Bind<LocalServer>().As<IDisposable>().From(_ => LocalServer.Start(new ServerOptions { Folder = Folders.Data, IsDeveloper = App.IsDevelopment }));
        Container.Bind<IRealtimeDatabase>().From(services => services.Resolve<LocalServer>().Database);
    }
}
