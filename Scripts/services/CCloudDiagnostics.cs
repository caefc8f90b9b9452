/*
 * Attaches user details to fault reports as custom keys, with the enum member's name serving as
 * the key.
 */
using VornEngine;

namespace Client;

public enum EUserCloudMetadata
{
    None = 0,
    PlayerUid = 1,
}

/// <summary>Tells whose fault reports these are.</summary>
public sealed class CCloudDiagnostics(CFirebaseCrashlytics crashlytics)
{
    /// <summary>
    /// PlayerUid is sent under the key "PlayerUid", so renaming the member renames the key in the
    /// reports.
    /// </summary>
    public void SetUserMetadata(EUserCloudMetadata type, string value) => crashlytics.SetCustomKey(type.ToString(), value);
}
