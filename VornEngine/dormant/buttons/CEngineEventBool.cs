using Engine;

namespace VornEngine;

/// <summary>Tells whether something is on. Content files can connect it with methods of other components.</summary>
public sealed class CEngineEventBool
{
    [Authored]
    public Signal<bool> Listeners { get; } = new();

    public void AddListener(Action<bool> listener) => Listeners.Add(listener);

    public void RemoveListener(Action<bool> listener) => Listeners.Remove(listener);

    public void Invoke(bool value) => Listeners.Raise(value);
}
