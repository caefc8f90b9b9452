using Engine;

namespace Client;

/// <summary>Binds the ways to buy and to earn by watching, for the whole run.</summary>
public sealed class CShopInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<CQrAdsManager>().As<IInitializable>().NewComponent<CQrAdsManager>();
        Container.Bind<CQrPurchasing>().NewComponent<CQrPurchasing>();
    }
}
