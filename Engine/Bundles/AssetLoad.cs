namespace Engine;

/// <summary>An asset on its way from a bundle.</summary>
public sealed class AssetLoad<T> : IWaitable where T : class
{
    public bool IsDone { get; private set; }

    /// <summary>Null until it is done, and when the bundle has none.</summary>
    public T? Asset { get; private set; }

    /// <summary>Raised on the main thread.</summary>
    public Signal<T?> Completed { get; } = new();

    public bool KeepWaiting => !IsDone;

    internal void Finish(T? asset)
    {
        (Asset, IsDone) = (asset, true);
        Completed.Raise(asset);
    }
}
