namespace VornEngine;

/// <summary>A component that hears what its pool does with its object.</summary>
public interface IPoolable
{
    /// <summary>Once, when the copy is set up.</summary>
    void OnPoolInit();

    void OnReturnToPool();
    void OnGetFromPool();
}
