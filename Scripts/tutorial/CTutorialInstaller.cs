using Engine;

namespace Client;

/// <summary>Binds the lessons and their narrator, for the whole run.</summary>
public sealed class CTutorialInstaller : Installer
{
    /// <summary>A template.</summary>
    [Authored] private CQrTutorial tutorial = null!;

    /// <inheritdoc cref="tutorial"/>
    [Authored] private COracle oracle = null!;

    public override void InstallBindings()
    {
        Container.Bind<COracle>().As<INarrator>().As<IInitializable>().FromTemplate(oracle);
        Container.Bind<CQrTutorial>().As<ILessons>().As<IInitializable>().FromTemplate(tutorial);
    }
}
