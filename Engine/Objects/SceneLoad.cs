namespace Engine;

/// <summary>A scene on its way.</summary>
public sealed class SceneLoad : IWaitable
{
    internal SceneLoad(string name, bool additive) => (Name, IsAdditive) = (name, additive);

    public string Name { get; }

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; internal set; }

    /// <summary>The scene is switched in, or it cannot be loaded.</summary>
    public bool IsDone { get; internal set; }

    public Signal Completed { get; } = new();

    public bool KeepWaiting => !IsDone;

    internal bool IsAdditive { get; }

    /// <summary>Everything is read; what remains needs the main thread.</summary>
    internal bool IsReady => true;
}
