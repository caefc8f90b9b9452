using Engine;

namespace VornEngine;

/// <summary>Where the game has pages on the web. An empty address opens nothing.</summary>
[CAssetPath("Configs")]
public sealed class CConfigAddresses : CScriptableSingleton<CConfigAddresses>
{
    [Authored] public string AndroidStore = "";
    [Authored] public string IosStore = "";
    [Authored] public string DesktopStore = "";

    /// <summary>The game's number in that store.</summary>
    [Authored] public string DesktopStoreId = "";

    [Authored] public string SocialNetwork = "";

    /// <summary>Has the bundles that do not come with the game. Begins with https://.</summary>
    [Authored] public string BundleServer = "";
}
