/*
 * Tells the container how to make the services that live beside the game, from crash reports to
 * notifications and adverts. CGameStarter copies the project template, hands its own Firebase and
 * analytics objects to SetAnalytics and then runs the scene context. The factories read those two
 * fields when they run, so SetAnalytics has to come before anything asks for the services, or a
 * second pair is made.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Binds the services around the game, for the whole run.</summary>
public sealed class CServicesInstaller : Installer
{
    /// <summary>A template.</summary>
    [Authored] private CNetworkStatusGraphics networkStatus = null!;

    private CAnalytics? analytics;
    private CQrFirebase? firebase;

    /// <summary>Brings what the start of the game needed before there were any services. Without it both are made with all others.</summary>
    public void SetAnalytics(CAnalytics analytics, CQrFirebase firebase) => (this.analytics, this.firebase) = (analytics, firebase);

    public override void InstallBindings()
    {
        Container.Bind<CQrFirebase>().As<IDisposable>().From(GetFirebase);
        // The object handed over wins. Otherwise resolving CQrFirebase first makes sure that there
        // is one to take Analytics from.
        Container.Bind<CAnalytics>().From(services => analytics ?? new CAnalytics(services.Resolve<CQrFirebase>().Analytics));
        Container.Bind<CFirebaseCrashlytics>().From(services => services.Resolve<CQrFirebase>().Crashlytics);
        Container.Bind<CQrFirebaseCrashlytics>();
        Container.Bind<CQrFirebaseMigrationHandler>();
        Container.Bind<CServerConnection>().Lazy();
        Container.Bind<CQrIronSourceAdsBehaviour>();
        Container.Bind<CCloudDiagnostics>();
        Container.Bind<CNetworkReachability>().NewComponent<CNetworkReachability>();
        Container.Bind<CNetworkStatusGraphics>().FromTemplate(networkStatus);
        Container.Bind<CWindowNotificationDispatcher>().As<IDeviceNotificationDispatcher>().As<ITickable>();
        Container.Bind<CNotificationProviderDevice>();
        Container.Bind<CQrNotifications>();
        Container.Bind<CNotificationsManager>().NewComponent<CNotificationsManager>();
        Container.Bind<IAttributionService>().New<CAttributionLog>();
        Container.Bind<CQrAppsFlyer>().NewComponent<CQrAppsFlyer>();
        Container.Bind<CFacebook>();
        Container.Bind<CAdvertisingIdProvider>();
        Container.Bind<CPerformanceTunerHandler>();
    }

    private CQrFirebase GetFirebase(Container services)
    {
        // What is made here stays in the field, so another call returns the same object. One made
        // by CGameStarter is older than the container and gets its dependencies only through
        // Inject.
        firebase ??= CQrFirebase.Create();
        services.Inject(firebase);
        return firebase;
    }
}
