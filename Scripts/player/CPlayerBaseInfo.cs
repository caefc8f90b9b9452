using ServerData;
using VornEngine;

namespace Client;

/// <summary>Who the player is. The ids of the last run are known before the game has connected.</summary>
public sealed class CPlayerBaseInfo
{
    public const string LastKnownPublicUidPrefsKey = "p_lnui";
    public const string LastKnownUserUidPrefsKey = CFirebaseAuth.LastUserPrefsKey;

    private readonly CFirebaseCrashlytics crashlytics;
    private readonly CCloudDiagnostics cloudDiagnostics;

    public CPlayerBaseInfo(CFirebaseCrashlytics crashlytics, CCloudDiagnostics cloudDiagnostics)
    {
        this.crashlytics = crashlytics;
        this.cloudDiagnostics = cloudDiagnostics;
        RefreshUserId();
    }

    public string Name { get; private set; } = "";
    public bool IsNewPlayer { get; private set; }

    /// <summary>Null before the first connection.</summary>
    public string? UserId { get; private set; }

    /// <summary>In unix seconds.</summary>
    public long FirstEntryTime { get; private set; }

    /// <summary>Decides what the shop's offers cost in real money.</summary>
    public EContextualPriceTier PricingTier { get; private set; }

    /// <summary>The id that other players see.</summary>
    public string PublicUid => LastKnownPublicUid;

    public string LastKnownPublicUid
    {
        get => CPlayerPrefsX.GetString(LastKnownPublicUidPrefsKey);
        set => CPlayerPrefsX.SetString(LastKnownPublicUidPrefsKey, value);
    }

    public string LastKnownUserUid
    {
        get => CPlayerPrefsX.GetString(LastKnownUserUidPrefsKey);
        set => CPlayerPrefsX.SetString(LastKnownUserUidPrefsKey, value);
    }

    public void SetupTransportData(string userId, string publicUid, bool isNewPlayer, string name, long firstEntryTime, EContextualPriceTier pricingTier)
    {
        UserId = userId;
        Name = name;
        IsNewPlayer = isNewPlayer;
        LastKnownPublicUid = publicUid;
        LastKnownUserUid = userId;
        FirstEntryTime = firstEntryTime;
        PricingTier = pricingTier;
        RefreshUserId();
    }

    /// <summary>Reports of crashes name the player.</summary>
    public void RefreshUserId()
    {
        crashlytics.SetUserId(LastKnownPublicUid);
        cloudDiagnostics.SetUserMetadata(EUserCloudMetadata.PlayerUid, LastKnownPublicUid);
    }

    public void UnsetNewPlayer() => IsNewPlayer = false;

    public void TrySetName(string? name)
    {
        if (!string.IsNullOrEmpty(name))
            Name = name;
    }
}
