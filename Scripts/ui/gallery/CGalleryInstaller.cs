using Engine;
using VornEngine;

namespace Client;

/// <summary>Binds what the gallery needs of the game.</summary>
public sealed class CGalleryInstaller : Installer
{
    [Authored] private CQrMenuManager menuManager = null!;

    [Authored] private CQrConfigsManager configsManager = null!;

    public override void InstallBindings()
    {
        configsManager.Init();
        Container.Bind<CQrConfigsManager>().Given(configsManager);
        Container.Bind<CQrMenuManager>().As<IInitializable>().Given(menuManager);
        Container.Bind<IObjectInstatiator>().New<CQrObjectInstatiator>();
        Container.Bind<CCurrencyConfigManager>();
        Container.Bind<CHeroRoleConfigManager>();
        Container.Bind<CQrTranslation>();
        Container.Bind<CFontAssetMappings>().As<IInitializable>().Given(Content.Find<CFontAssetMappings>(nameof(CFontAssetMappings)[1..])!);
        Container.Bind<CSettings>();
        Container.Bind<CNetworkReachability>();
        Container.Bind<CServerTime>().NewComponent<CServerTime>();
        Container.Bind<CSceneManager>().NewComponent<CSceneManager>();
        Container.Bind<CBundleManagerBase>().NewComponent<CGalleryBundles>();
    }

    /// <summary>Takes assets from whatever bundles are open.</summary>
    private sealed class CGalleryBundles : CBundleManagerBase
    {
        public override T? LoadItem<T>(SBundleLink pBundleLink, EBundleCacheType pCacheItem, bool pLoadSubassets) where T : class =>
            Content.Find<T>(pBundleLink.Object.FileName);

        public override int[] GetLoadedBundleIds() => [];
    }
}
