using Engine;

namespace VornEngine;

/// <summary>Switches of the framework.</summary>
[CAssetPath("Configs")]
public sealed class CConfigVorn : CScriptableSingleton<CConfigVorn>
{
    [Authored] public string[] NonBundledScenes = [];
    [Authored] public bool BundleEditMode;

    /// <summary>Else nothing is downloaded or waited for: all bundles are open from the start.</summary>
    [Authored] public bool UseBundles = true;

    /// <summary>Downloads nothing.</summary>
    [Authored] public bool BundleOfflineMode = true;

    /// <summary>Packs come from the store, else like all other bundles from the server.</summary>
    [Authored] public bool AllowBundlePAD = true;

    /// <summary>For trying it out: the game asks before packs come, as stores do where the connection is a mobile one.</summary>
    [Authored] public bool ConfirmMobileData;

    [Authored] public bool AutoStartAntiPink;

    /// <summary>Notes when a pool has to grow and which notifications are planned.</summary>
    [Authored] public bool EnableLogs;

    [Authored] public bool EnableTestMaterials;
    [Authored] public float AsyncBundleAssetLoadDelay = 1;
    [Authored] public bool UseResourcesManager;
}
