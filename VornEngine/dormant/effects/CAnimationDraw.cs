using Engine;

namespace VornEngine;

/// <summary>Chooses by chance which variant of a movement comes next.</summary>
public abstract class CAnimationDraw : StateBehaviour
{
    /// <summary>The name of the animator's parameter that gets the number.</summary>
    [Authored] private string parameter = "";

    [Authored] private int[] ids = [];

    private bool inited;
    private int parameterHash;

    protected abstract void Set(Animator animator, int parameter, int id);

    protected void Draw(Animator animator)
    {
        if (!inited)
            (inited, parameterHash) = (true, Animator.Hash(parameter));

        if (ids.Length == 0)
            EngineLog.Write(LogType.Error, "Idcka por generovaní na CAnimationPlayRandom nemuzou byt prazdna!", this);
        else
            Set(animator, parameterHash, ids[SharedRandom.Range(0, ids.Length)]);
    }
}
