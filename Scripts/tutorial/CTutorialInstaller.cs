using Engine;

namespace Client;

/// <summary>Binds the lessons and their narrator, for the whole run.</summary>
public sealed class CTutorialInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<COracle>().NewComponent<COracle>();
        Container.Bind<CQrTutorial>().NewComponent<CQrTutorial>();
    }
}
