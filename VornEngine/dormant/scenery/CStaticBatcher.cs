using Engine;

namespace VornEngine;

/// <summary>Joins the objects that it lists.</summary>
public class CStaticBatcher : CStaticBatcherBase
{
    [Authored] private SceneObject[]? objects;

    /// <summary>How large the batch was when its list was made.</summary>
    [Authored] private int vertsCount;

    /// <summary>Whether the list leaves out what was switched off.</summary>
    [Authored] private bool ignoreDeactivateObject;

    public int VertsCount => vertsCount;
    public bool IgnoreDeactivateObject => ignoreDeactivateObject;

    public virtual void AddObjects(SceneObject[] added) => objects = [.. objects ?? [], .. added];

    /// <summary>True when some had gone.</summary>
    public bool ClearNulls()
    {
        if (objects == null || Array.TrueForAll(objects, o => o.Exists()))
            return false;

        objects = Array.FindAll(objects, o => o.Exists());
        return true;
    }

    public override void Bake()
    {
        if (objects == null)
            EngineLog.Write(LogType.Error, "Nejsou data pro static batching. (Nutne nacist scenu a stisknout button REFRESH ALL)", this);
        else
            StaticBatch.Combine(objects, Object);
    }
}
