using Engine;
using VornEngine;

namespace Client;

/// <summary>The rows of one list on the screen, made with all they need from the container.</summary>
public sealed class CQrSimplePool<T> : CSimplePool<T> where T : Component, ISimplePoolable
{
    public CQrSimplePool(T template, int initialPoolSize, IObjectInstatiator instantiator, Transform? parent = null)
        : base(template, initialPoolSize, parent, instantiator)
    {
    }

    public CQrSimplePool(T[] templates, int initialPoolSize, IObjectInstatiator instantiator, Transform? parent = null)
        : base(templates, initialPoolSize, parent, instantiator)
    {
    }

    public void Return(IEnumerable<T> poolables)
    {
        foreach (var row in poolables)
            Return(row);
    }
}
