using Engine;
using ServerData;

namespace Client;

/// <summary>Binds the way to the server. It needs the secrets of this installation and the records in which the server is found.</summary>
public sealed class CServerInstaller : Installer
{
    /// <summary>A template.</summary>
    [Authored] private CServerWaitingScreen serverWaitingScreen = null!;

    public override void InstallBindings()
    {
        Task.Run(CHitSerializer.Prepare);       // else the first connection would wait for it
        Container.Bind<CFirebaseAuth>();
        Container.Bind<CServerWaitingScreen>().As<IInitializable>().FromTemplate(serverWaitingScreen);
        Container.Bind<CServerTime>().NewComponent<CServerTime>();
        Container.Bind<CServerHits>().NewComponent<CServerHits>();
    }
}
