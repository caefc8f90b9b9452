/*
 * Fills the container with what menus need: the two menu managers, dialogs, error messages,
 * settings and a few helpers. The managers are made from authored templates and the font mappings
 * are handed over as they are, while the other bindings name only a type.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Binds the menus that every scene shares, with the dialogs and messages that they show.</summary>
public sealed class CMenusInstaller : Installer
{
    [Authored] private CPersistentMenuManager persistentMenuManager = null!;
    [Authored] private CTooltipManager tooltipManager = null!;

    [Authored] private CFontAssetMappings fontAssetMappings = null!;

    public override void InstallBindings()
    {
        // CQrMenuManager receives this through its Ctor and returns it from GetInstantiator.
        Container.Bind<IMenuInstantiator>().New<CMenuInstatiator>();
        Container.Bind<CPersistentMenuManager>().As<IInitializable>().FromTemplate(persistentMenuManager);
        Container.Bind<CTooltipManager>().As<IInitializable>().FromTemplate(tooltipManager);
        Container.Bind<CDialogController>();
        Container.Bind<CErrorMessageManager>();
        Container.Bind<CSettings>().As<IInitializable>();
        Container.Bind<CQualityWatcher>();
        Container.Bind<CPulseItemsManager>().As<IDisposable>();
        Container.Bind<CFontAssetMappings>().As<IInitializable>().Given(fontAssetMappings);
    }
}
