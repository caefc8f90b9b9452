using Engine;
using VornEngine;

namespace Client;

/// <summary>
/// Leads to the services that stand behind the game. On this machine they are files in the player's folder and the game's own server:
/// nothing leaves it.
/// </summary>
public sealed class CQrFirebase : IDisposable
{
    /// <summary>It exists before all other services, which may have something to tell from the start.</summary>
    public CQrFirebase(CQrFirebaseRemoteConfig remoteConfig, bool enableCrashlyticsLogs)
    {
        RemoteConfig = remoteConfig;
        Analytics = new CQrAnalyticsProviderFirebase(this);
        if (enableCrashlyticsLogs)
            Crashlytics.EnableLogs();
    }

    /// <summary>Developers see their faults themselves.</summary>
    public static CQrFirebase Create() => new(new CQrFirebaseRemoteConfig(), enableCrashlyticsLogs: CConfigServer.Instance!.serverType != EServerType.Develop);

    public EDependencyStatus DependencyStatus { get; private set; }
    public bool IsInited { get; private set; }
    public CAnalyticsProviderFirebase Analytics { get; }
    public CQrFirebaseRemoteConfig RemoteConfig { get; }
    public CFirebaseCrashlytics Crashlytics { get; } = new();
    public CFirebaseAuth Auth { get; private set; } = null!;

    /// <summary>Nobody has to wait for it.</summary>
    public async Task<bool> Init()
    {
        IsInited = true;
        await RemoteConfig.TryFetch();
        Crashlytics.SetCustomKey("installerName", Device.Installer);
        return IsInited;
    }

    public void Dispose()
    {
        Crashlytics.Dispose();
        Analytics.Flush();
    }

    private void Ctor(CFirebaseAuth auth, IRealtimeDatabase? database = null) => (Auth, RemoteConfig.Source) = (auth, database);
}

/// <summary>Counts as soon as the backend is known to be there.</summary>
public sealed class CQrAnalyticsProviderFirebase(CQrFirebase firebase) : CAnalyticsProviderFirebase
{
    public override Task Initialize()
    {
        DependencyStatus = firebase.DependencyStatus;
        return base.Initialize();
    }
}
