using System.Collections;
using VornEngine;

namespace Engine;

/// <summary>A part of a scene object. The engine calls its hooks on the main thread; an exception in one is logged and ends only that call.</summary>
public abstract class Component : EngineObject
{
    private bool enabled = true;

    /// <summary>Each ends one listening.</summary>
    private List<Action>? partings;

    /// <summary>Changes with every switching on and off, so that lists can tell an old entry from a valid one.</summary>
    internal int Ticket;

    internal ComponentKind Class = null!;
    internal bool IsCreated;
    internal bool IsStarted;
    internal int RoutineCount;

    /// <summary>Nothing can enable it before its <see cref="OnCreate"/> is over, nor once it is being destroyed.</summary>
    internal bool IsHeld;

    /// <summary>The container that will inject it, as long as it has not.</summary>
    internal Container? WaitsFor;
    internal bool IsInjected;

    /// <summary>Between <see cref="OnEnable"/> and <see cref="OnDisable"/>.</summary>
    internal bool IsLive;

    public SceneObject Object { get; internal set; } = null!;

    public Transform Transform => Object.Transform;

    public override string Name
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    [Authored]
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;

            enabled = value;
            Life.EnabledChanged(this);
        }
    }

    public bool IsActiveAndEnabled => enabled && Object.ActiveInHierarchy;

    /// <summary>Runs the steps at once up to their first wait. They end with the object or when it is deactivated.</summary>
    public Routine Run(IEnumerator steps) => Routines.Start(this, steps);

    public void Stop(Routine? routine) => Routines.Stop(this, routine);

    public void Stop(IEnumerator steps) => Routines.Stop(this, steps);

    public void StopAll() => Routines.StopAll(this);

    /// <summary>Hears an event until this component is destroyed, also if it never was active.</summary>
    public void Listen<TListener>(CEventBase<TListener> to, TListener listener) where TListener : Delegate
    {
        to.AddListener(listener);
        (partings ??= []).Add(() => to.RemoveListener(listener));
    }

    /// <summary>Hears a signal until this component is destroyed, also if it never was active.</summary>
    public void Listen(Signal to, Action listener)
    {
        to.Add(listener);
        (partings ??= []).Add(() => to.Remove(listener));
    }

    /// <summary>Hears a signal until this component is destroyed, also if it never was active.</summary>
    public void Listen<T>(Signal<T> to, Action<T> listener)
    {
        to.Add(listener);
        (partings ??= []).Add(() => to.Remove(listener));
    }

    /// <summary>Once, when the object is active for the first time, also when the component is disabled.</summary>
    protected internal virtual void OnCreate()
    {
    }

    protected internal virtual void OnEnable()
    {
    }

    /// <summary>Once, before the first update.</summary>
    protected internal virtual void OnStart()
    {
    }

    protected internal virtual void OnFixedUpdate()
    {
    }

    protected internal virtual void OnUpdate()
    {
    }

    protected internal virtual void OnLateUpdate()
    {
    }

    protected internal virtual void OnDisable()
    {
    }

    /// <summary>Not called for components that never were active.</summary>
    protected internal virtual void OnDestroy()
    {
    }

    protected internal virtual void OnFocus(bool hasFocus)
    {
    }

    protected internal virtual void OnPause(bool isPaused)
    {
    }

    protected internal virtual void OnQuit()
    {
    }

    internal void StopListening()
    {
        partings?.ForEach(static part => part());
        partings = null;
    }
}
