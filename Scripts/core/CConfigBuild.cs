using Engine;
using VornEngine;

namespace Client;

/// <summary>How the bundles of this build reach the player, and which assets it needs in any case.</summary>
[CAssetPath("Configs")]
public sealed class CConfigBuild : CScriptableSingleton<CConfigBuild>, IIHaveBundleLinks
{
    [Authored] private CStaticBundleElements[] staticBundleLinks = [];
    [Authored] private EBundleType bundleBuildType;

    /// <summary>Of the service that counts which advertisement has brought a player. Empty tells it nothing.</summary>
    [Authored] public string AttributionKey = "";

    /// <summary>By which that service checks purchases.</summary>
    [Authored] public string StorePublicKey = "";

    public EBundleType BundleBuildType => bundleBuildType;

    public SBundleLink[] GetBundleLinks() =>
        [.. from element in staticBundleLinks from o in element.objects select new SBundleLink((int)element.bunde, o)];

    public void SetValuesForBuild(bool release) => bundleBuildType = release ? EBundleType.PlayDelivery : EBundleType.Remote;
}

/// <summary>Some assets of one bundle.</summary>
public sealed class CStaticBundleElements
{
    [Authored] public EBundleId bunde;
    [Authored] public SBundleObject[] objects = [];
}
