using System.Reflection;

namespace Engine;

/// <summary>
/// A list of callbacks in the order in which they were added. One added during a call first runs at the next call; one
/// removed during a call does not run any more. An exception ends only the callback that threw it.
/// </summary>
public sealed class Signal : SignalBase<Action>
{
    public void Raise()
    {
        var count = Begin();
        for (var i = 0; i < count; i++)
        {
            try
            {
                At(i)?.Invoke();
            }
            catch (Exception fault)
            {
                EngineLog.Write(fault);
            }
        }
        End();
    }

    internal override bool Fits(MethodInfo method) => method.GetParameters().Length == 0;

    private protected override void Connect(Component target, MethodInfo method) => ConnectFirst(method.CreateDelegate<Action>(target));
}

/// <inheritdoc cref="Signal"/>
public sealed class Signal<T> : SignalBase<Action<T>>
{
    public void Raise(T value)
    {
        var count = Begin();
        for (var i = 0; i < count; i++)
        {
            try
            {
                At(i)?.Invoke(value);
            }
            catch (Exception fault)
            {
                EngineLog.Write(fault);
            }
        }
        End();
    }

    internal override bool Fits(MethodInfo method) =>
        method.GetParameters() is var parameters && (parameters.Length == 0 || (parameters.Length == 1 && parameters[0].ParameterType.IsAssignableFrom(typeof(T))));

    private protected override void Connect(Component target, MethodInfo method)
    {
        if (method.GetParameters().Length > 0)
        {
            ConnectFirst(method.CreateDelegate<Action<T>>(target));
            return;
        }

        var withoutValue = method.CreateDelegate<Action>(target);
        ConnectFirst(_ => withoutValue());
    }
}
