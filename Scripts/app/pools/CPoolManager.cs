using Engine;
using VornEngine;

namespace Client;

/// <summary>Knows the pools of the game by the class of what they hold.</summary>
public sealed class CPoolManager : Component
{
    private readonly Dictionary<Type, CPoolController> poolControllers = [];

    private CPoolController.Factory poolControllerFactory = null!;

    private void Ctor(CPoolController.Factory poolControllerFactory) => this.poolControllerFactory = poolControllerFactory;

    /// <summary>Takes an object out of its pool. None, with an error in the log, when there are no pools of that class.</summary>
    public T? Get<T>(int id) where T : Component
    {
        if (poolControllers.TryGetValue(typeof(T), out var controller))
            return controller.Get<T>(id);

        CDebug.LogError($"{nameof(CPoolManager)}: Pro pozadovany typ \"{typeof(T)}\" neexistuje pool!", ELogCategory.Ventry);
        return null;
    }

    /// <summary>The pools of that class, else those of its base class; none when there are neither.</summary>
    public CPoolController? GetPoolController(Type poolType) =>
        poolControllers.GetValueOrDefault(poolType) ?? (poolType.BaseType is { } baseType ? poolControllers.GetValueOrDefault(baseType) : null);

    /// <summary>The pools of exactly that class, which are made below this object when they are first needed.</summary>
    public CPoolController GetOrCreatePoolController(Type poolType)
    {
        if (!poolControllers.TryGetValue(poolType, out var controller))
        {
            controller = poolControllerFactory.Create();
            controller.SetHolder(new SceneObject(poolType.Name, Transform).Transform);
            poolControllers.Add(poolType, controller);
        }
        return controller;
    }

    /// <summary>Takes back everything that is out.</summary>
    public void ReturnPoolables()
    {
        foreach (var controller in poolControllers.Values)
            controller.Reset();
    }
}
