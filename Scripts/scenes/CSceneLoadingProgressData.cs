using VornEngine;

namespace Client;

/// <summary>How far one change of scenes has come.</summary>
public sealed class CSceneLoadingProgressData
{
    /// <summary>None when all bundles are open.</summary>
    public EBundleLoadResult BundleLoadError { get; set; }

    public EPadError BundlePadError { get; set; }
    public bool SceneLoadSuccess { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float SceneLoadProgress { get; set; }
}
