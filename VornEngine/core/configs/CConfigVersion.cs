using Engine;

namespace VornEngine;

/// <summary>Which game this is, and which version of it.</summary>
[CAssetPath("Configs")]
public sealed class CConfigVersion : CScriptableSingleton<CConfigVersion>
{
    [Authored] private string bundleId = "";
    [Authored] private string version = "";
    [Authored] private int buildNumber;
    [Authored] private int androidBundleVersion;

    /// <summary>The name by which systems and stores know the game.</summary>
    public string BundleId => bundleId;

    /// <summary>Client and server must have the same one.</summary>
    public string Version => version;

    public int BuildNumber => buildNumber;
    public int BundleVersion => androidBundleVersion;

    /// <summary>1.2.3 (45)</summary>
    public string FullVersion => $"{version} ({androidBundleVersion})";
}
