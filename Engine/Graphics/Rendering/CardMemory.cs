namespace Engine;

/// <summary>Memory of the graphics card. It is given back when its owner is destroyed, or when nobody holds the owner any more.</summary>
internal sealed class CardMemory(Action<IGraphicsDevice> destroy) : IDisposable
{
    private readonly IGraphicsDevice device = GraphicsDevice.Current;

    ~CardMemory() => App.Post(Destroy);

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        Destroy();
    }

    /// <summary>A device that is gone has taken its memory along.</summary>
    private void Destroy()
    {
        if (GraphicsDevice.Current == device)
            destroy(device);
    }
}
