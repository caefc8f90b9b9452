/*
 * Initialises the listed batchers of a scene, after reporting the entries that are missing.
 */
using Engine;

namespace VornEngine;

/// <summary>Lists the batchers of a scene.</summary>
public sealed class CStaticBatcherScene : Component
{
    [Authored] private CStaticBatcherBase?[] staticBatchers = [];

    public void Init()
    {
        Validate();
        // Missing entries are skipped, so one gap does not keep the others from being initialised.
        foreach (var batcher in staticBatchers)
            if (batcher.Exists())
                batcher.Init();
    }

    public void Validate()
    {
        foreach (var batcher in staticBatchers)
            if (!batcher.Exists())
                EngineLog.Write(LogType.Error, $"Na {Object.Name} je null batcher", this);
    }
}
