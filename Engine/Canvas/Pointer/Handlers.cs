namespace Engine;

/// <summary>Finds and calls the components that take an event.</summary>
internal static class Handlers
{
    /// <summary>The nearest object upwards with an enabled component of this kind.</summary>
    public static SceneObject? Find<T>(SceneObject? from) where T : class
    {
        for (var at = from.Exists() ? from.Transform : null; at != null; at = at.Parent)
            foreach (var component in at.Object.Components)
                if (component is T && component.IsActiveAndEnabled)
                    return at.Object;
        return null;
    }

    /// <summary>Calls the nearest object upwards that takes the event, and gives it back.</summary>
    public static SceneObject? CallNearest<T>(SceneObject? from, PointerEvent e, Action<T, PointerEvent> call) where T : class
    {
        var target = Find<T>(from);
        Call(target, e, call);
        return target;
    }

    /// <summary>Calls all enabled components of this kind on an object.</summary>
    public static void Call<T>(SceneObject? target, PointerEvent e, Action<T, PointerEvent> call) where T : class
    {
        if (!target.Exists())
            return;

        for (var i = 0; i < target.Components.Count; i++)
        {
            var component = target.Components[i];
            if (component.IsActiveAndEnabled)
                Call(component, e, call);
        }
    }

    /// <summary>Does nothing for a component of another kind. An exception ends only its own call.</summary>
    public static void Call<T>(Component component, PointerEvent e, Action<T, PointerEvent> call) where T : class
    {
        if (component is not T handler)
            return;

        try
        {
            call(handler, e);
        }
        catch (Exception fault)
        {
            EngineLog.Write(fault, component);
        }
    }
}
