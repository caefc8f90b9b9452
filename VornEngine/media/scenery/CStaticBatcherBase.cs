using Engine;

namespace VornEngine;

/// <summary>Joins scenery that never moves when its scene starts, so that it is drawn with fewer calls.</summary>
public abstract class CStaticBatcherBase : Component
{
    /// <summary>Objects with this tag stay on their own.</summary>
    public const string TAG = "SkipStaticBatcher";

    /// <summary>The most vertices of one batch.</summary>
    public const int C_VERTSCOUNT_LIMIT = 64000;

    /// <summary>Runs those of all loaded scenes.</summary>
    public static void InitAll()
    {
        foreach (var batcher in Objects.FindAll<CStaticBatcherBase>())
            batcher.Init();
    }

    public virtual void Init() => Bake();

    public abstract void Bake();

    public virtual bool IsMeshForBake(Transform mesh) => mesh.Object.Tag != TAG;
}
