/*
 * Registers input, camera and sound in the container, so that other classes can ask for them.
 */
using Engine;

namespace Client;

/// <summary>Binds what the player does and hears, for the whole run.</summary>
public sealed class CMediaInstaller : Installer
{
    private const string AudioTemplate = "AudioController";

    public override void InstallBindings()
    {
        Container.Bind<CInputActions>().As<IDisposable>();
        Container.Bind<CMainCamera>();
        Container.Bind<CInputController>().NewComponent<CInputController>();
        Container.Bind<CAudioConfigManager>();
        // Made from a template, which has to exist under the name in AudioTemplate.
        Container.Bind<CAudioController>().As<IInitializable>().FromTemplate(Content.Find<CAudioController>(AudioTemplate)!);
        Container.Bind<CStepAudioHolder>();
    }
}
