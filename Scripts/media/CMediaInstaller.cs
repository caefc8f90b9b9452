using Engine;

namespace Client;

/// <summary>Binds what the player does and hears, for the whole run.</summary>
public sealed class CMediaInstaller : Installer
{
    private const string AudioTemplate = "AudioController";

    public static void Bind(Container container)
    {
        container.Bind<CInputActions>().As<IDisposable>();
        container.Bind<CMainCamera>();
        container.Bind<CInputController>().NewComponent<CInputController>();
        container.Bind<CAudioConfigManager>();
        container.Bind<CAudioController>().As<IInitializable>().FromTemplate(Content.Find<CAudioController>(AudioTemplate)!);
        container.Bind<CStepAudioHolder>();
    }

    public override void InstallBindings() => Bind(Container);
}
