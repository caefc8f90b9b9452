using Engine;

namespace Client;

/// <summary>Binds services of which there are only stand-ins. Whoever brings one of them takes its line to where it belongs.</summary>
public sealed class CStandInInstaller : Installer
{
    public static void Bind(Container container)
    {
        container.Bind<CAnalytics>();
        container.Bind<CCloudDiagnostics>();
        container.Bind<CNotificationRequestManager>();
        container.Bind<CNotificationsManager>().NewComponent<CNotificationsManager>();
        container.Bind<COracle>().NewComponent<COracle>();
        container.Bind<CQrAdsManager>().NewComponent<CQrAdsManager>();
        container.Bind<CQrAppsFlyer>().NewComponent<CQrAppsFlyer>();
        container.Bind<CQrFirebase>();
        container.Bind<CQrFirebaseCrashlytics>();
        container.Bind<CQrPurchasing>().NewComponent<CQrPurchasing>();
        container.Bind<CQrTutorial>().NewComponent<CQrTutorial>();
        container.Bind<CSettings>();
    }

    public override void InstallBindings() => Bind(Container);
}
