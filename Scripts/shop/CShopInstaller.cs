using Engine;

namespace Client;

/// <summary>Binds the ways to buy and to earn by watching, for the whole run.</summary>
public sealed class CShopInstaller : Installer
{
    // Both are templates.
    [Authored] private CQrPurchasing purchasing = null!;
    [Authored] private CQrAdsManager videos = null!;

    public override void InstallBindings()
    {
        Container.Bind<CQrAdsManager>().As<IInitializable>().FromTemplate(videos);
        Container.Bind<CQrPurchasing>().FromTemplate(purchasing);
        Container.Bind<CPurchaseResolver>().As<IPurchaseResolver>();
        Container.Bind<CStoreCallbacks<CQrPurchaseProductInfo>>();
        Container.Bind<CSerializedPurchaseStorage<CQrPurchaseProductInfo>>();
        Container.Bind<CShopOfferConfigManager>();
        Container.Bind<CShopSales>();
    }
}
