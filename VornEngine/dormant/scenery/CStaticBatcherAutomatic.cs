/*
 * Holds lists of scene objects and, in Bake, combines each list separately, passing its own object
 * along each time.
 */
using Engine;

namespace VornEngine;

/// <summary>Joins several groups of objects, each for itself.</summary>
public sealed class CStaticBatcherAutomatic : CStaticBatcherBase
{
    /// <summary>How the groups were divided.</summary>
    public enum EDivisionMode
    {
        Binary = 0,
        Weighted = 1,
    }

    /// <summary>
    /// Bake does not read it and combines the groups as they are listed.
    /// </summary>
    [Authored] private EDivisionMode divisionMode;
    [Authored] private CBatcherData[] batcherData = [];

    public EDivisionMode DivisionMode => divisionMode;
    public int BatcherDataCount => batcherData.Length;
    public CBatcherData[] BatcherData => batcherData;

    public override void Bake()
    {
        // An empty list is only reported; the loop below then has nothing to do.
        if (batcherData.Length == 0)
            EngineLog.Write(LogType.Error, "Autamoatic static batcher je prázdný!", this);
        foreach (var group in batcherData)
            StaticBatch.Combine(group.Objects, Object);
    }

    public sealed class CBatcherData
    {
        [Authored] private SceneObject[] objects = [];

        public SceneObject[] Objects => objects;
    }
}
