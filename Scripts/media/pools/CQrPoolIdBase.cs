using Engine;
using VornEngine;

namespace Client;

/// <summary>The pool id of the game's templates. The pool manager knows their pools by the class of the component that is wanted of them.</summary>
/// <typeparam name="T">The ids of that class.</typeparam>
public abstract class CQrPoolIdBase<T> : CDynamicPoolSizePoolIdBase where T : struct, Enum
{
    /// <summary>The model, agent, projectile, effect or marker that is pooled.</summary>
    [Authored] private Component toBePooled = null!;

    private CPoolManager poolManager = null!;

    public override CPoolControllerBase? GetPoolController() => poolManager.GetPoolController(toBePooled.GetType());

    public override Type GetEnumType() => typeof(T);

    private void Ctor(CPoolManager poolManager) => this.poolManager = poolManager;
}
