namespace Client;

/// <summary>How far one change of scenes has come.</summary>
public sealed class CSceneLoadingProgressData
{
    public bool SceneLoadSuccess { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float SceneLoadProgress { get; set; }
}
