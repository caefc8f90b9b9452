/*
 * Registers the services for analytics, notifications, attribution and fault reports with the
 * container.
 */
using Engine;

namespace Client;

/// <summary>Binds the services around the game, for the whole run.</summary>
public sealed class CServicesInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<CAnalytics>();
        Container.Bind<CCloudDiagnostics>();
        Container.Bind<CNotificationRequestManager>();
        // Notifications and attribution are components, so they are bound through NewComponent
        // instead of plain construction.
        Container.Bind<CNotificationsManager>().NewComponent<CNotificationsManager>();
        Container.Bind<CQrAppsFlyer>().NewComponent<CQrAppsFlyer>();
        Container.Bind<CQrFirebase>();
        // Takes the reporter out of CQrFirebase instead of making a second one, so
        // CCloudDiagnostics writes its keys to the same reports.
        Container.Bind<CFirebaseCrashlytics>().From(services => services.Resolve<CQrFirebase>().Crashlytics);
        Container.Bind<CQrFirebaseCrashlytics>();
    }
}
