using Engine;

namespace VornEngine;

/// <summary>Switches of the framework.</summary>
[CAssetPath("Configs")]
public sealed class CConfigVorn : CScriptableSingleton<CConfigVorn>
{
    [Authored] public string[] NonBundledScenes = [];
    [Authored] public bool BundleEditMode;

    /// <summary>Without bundles, assets are loaded from their files and every bundle counts as loaded.</summary>
    [Authored] public bool UseBundles = true;

    /// <summary>Downloads nothing.</summary>
    [Authored] public bool BundleOfflineMode = true;

    /// <summary>Takes bundles of the store from there; else they are downloaded like others.</summary>
    [Authored] public bool AllowBundlePAD = true;

    [Authored] public bool AutoStartAntiPink;

    /// <summary>Notes when a pool has to grow and which notifications are planned.</summary>
    [Authored] public bool EnableLogs;

    [Authored] public bool EnableTestMaterials;
    [Authored] public float AsyncBundleAssetLoadDelay = 1;
    [Authored] public bool UseResourcesManager;
}
