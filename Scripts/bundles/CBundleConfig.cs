/*
 * Gives the numeric ids of bundles and scene bundles their enum types, and reads server address
 * and game version from the shared configs on each access, so both config instances must be set
 * before then.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>A bundle of assets.</summary>
public sealed class CBundleConfig(BundleRecord record) : CAssetBundleBase(record)
{
    public EBundleId BundleId => (EBundleId)Id;
    protected override string BundleServerUrl => CConfigAddresses.Instance!.BundleServer;
    protected override string GameVersion => CConfigVersion.Instance!.Version;
}

/// <summary>A bundle of scenes.</summary>
public sealed class CSceneBundleConfig(BundleRecord record) : CSceneAssetBundleBase(record)
{
    public ESceneBundleId BundleId => (ESceneBundleId)Id;
    protected override string BundleServerUrl => CConfigAddresses.Instance!.BundleServer;
    protected override string GameVersion => CConfigVersion.Instance!.Version;
}
