namespace Engine;

/// <summary>Content that objects share: pictures, sounds, clips, configs. Its name is its path below Content without folder kind and ending.</summary>
public abstract class Asset : EngineObject
{
    /// <summary>After loading or copying, once all authored fields are set.</summary>
    protected internal virtual void OnEnable()
    {
    }

    /// <summary>Before the asset is destroyed.</summary>
    protected internal virtual void OnDisable()
    {
    }

    /// <summary>A copy with the same authored fields.</summary>
    public T Clone<T>() where T : Asset => (T)Copier.Clone(this);

    /// <summary>Call it once all authored fields are set.</summary>
    internal void Enter() => Call(OnEnable);

    internal void Leave()
    {
        Call(OnDisable);
        IsDestroyed = true;
    }

    private void Call(Action hook)
    {
        try
        {
            hook();
        }
        catch (Exception fault)
        {
            EngineLog.Write(fault, this);
        }
    }
}
