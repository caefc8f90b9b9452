using VornEngine;

namespace Client;

/// <summary>A template whose pool is as large as the next fight needs it. Without a size the pool starts empty and grows.</summary>
public abstract class CDynamicPoolSizePoolIdBase : CPoolIdBase
{
    private int dynamicPoolSize;

    public override int GetPoolSize() => dynamicPoolSize;

    public CDynamicPoolSizePoolIdBase SetPoolSize(int size)
    {
        dynamicPoolSize = size;
        return this;
    }
}
