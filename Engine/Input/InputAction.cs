using System.Numerics;

namespace Engine;

public enum InputPhase
{
    /// <summary>Nothing is pressed.</summary>
    Waiting,
    Started,
    Performed,
    Canceled,
}

public enum ActionKind
{
    /// <summary>Performs at the press and is canceled at the release.</summary>
    Button,
    /// <summary>Performs at every change away from zero, and is canceled when it is zero again.</summary>
    Value,
    /// <summary>Performs at every change of any of its controls.</summary>
    PassThrough,
}

/// <summary>What a handler of an action learns.</summary>
public readonly record struct InputContext(InputAction Action, InputPhase Phase)
{
    public T Read<T>() where T : struct => Action.Read<T>();
}

/// <summary>Something that the player can do, whatever device it is done with.</summary>
public sealed class InputAction
{
    private const float PressPoint = 0.5f;

    private readonly List<InputSource> sources = [];
    private readonly bool looksAtStart;
    private Vector2 value;
    private int performedAt = -1;

    internal InputAction(InputMap map, string name, string id, ActionKind kind, bool looksAtStart)
    {
        (Map, Name, Id, Kind) = (map, name, id, kind);
        this.looksAtStart = looksAtStart;
    }

    public string Name { get; }
    public string Id { get; }
    public InputMap Map { get; }
    public ActionKind Kind { get; }
    public bool Enabled { get; private set; }
    public InputPhase Phase { get; private set; }
    public bool TriggeredThisFrame => performedAt == Time.Frame;

    public Signal<InputContext> Started { get; } = new();
    public Signal<InputContext> Performed { get; } = new();
    public Signal<InputContext> Canceled { get; } = new();

    public void Enable()
    {
        if (Enabled)
            return;

        Enabled = true;
        Listen();
        if (looksAtStart)
            InputSystem.LookAtStart(this);
    }

    /// <summary>An action that is going on is canceled.</summary>
    public void Disable()
    {
        if (!Enabled)
            return;

        StopListening();
        Enabled = false;
        value = default;
        if (Phase is InputPhase.Started or InputPhase.Performed)
            Cancel();
    }

    /// <summary>A position or direction as <see cref="Vector2"/>, a button or axis as <see cref="float"/> or <see cref="bool"/>.</summary>
    public T Read<T>() where T : struct
    {
        if (typeof(T) == typeof(Vector2))
            return (T)(object)value;
        if (typeof(T) == typeof(float))
            return (T)(object)value.X;
        if (typeof(T) == typeof(bool))
            return (T)(object)(value.X >= PressPoint);
        throw new ArgumentException($"the action {Name} has no value of the type {typeof(T).Name}");
    }

    /// <summary>What the old controls have begun is canceled, because nobody would hear of its end.</summary>
    internal void SetSources(IEnumerable<InputSource> all)
    {
        var wasEnabled = Enabled;
        Disable();
        sources.Clear();
        sources.AddRange(all);
        if (wasEnabled)
            Enable();
    }

    /// <summary>Takes over a control that has changed, or with none all of them.</summary>
    internal void Refresh(InputControl? changed)
    {
        if (!Enabled)
            return;

        if (Kind == ActionKind.PassThrough)
        {
            foreach (var source in sources)
            {
                if (changed == null ? source.Value == default : !source.Reads(changed))
                    continue;

                value = source.Value;
                Perform();
            }
            return;
        }

        var before = value;
        value = default;
        foreach (var source in sources)
            if (source.Value.LengthSquared() > value.LengthSquared())
                value = source.Value;

        var isActive = Kind == ActionKind.Button ? value.Length() >= PressPoint : value != default;
        var wasActive = Phase is InputPhase.Started or InputPhase.Performed;
        if (isActive && !wasActive)
        {
            Phase = InputPhase.Started;
            Started.Raise(new InputContext(this, Phase));
        }
        if (isActive && (!wasActive || (Kind == ActionKind.Value && value != before)) && Enabled)
            Perform();
        else if (!isActive && wasActive)
            Cancel();
    }

    private void Perform()
    {
        Phase = InputPhase.Performed;
        performedAt = Time.Frame;
        Performed.Raise(new InputContext(this, Phase));
    }

    private void Cancel()
    {
        Phase = InputPhase.Canceled;
        Canceled.Raise(new InputContext(this, Phase));
        if (Phase == InputPhase.Canceled)
            Phase = InputPhase.Waiting;
    }

    private void Listen()
    {
        foreach (var control in sources.SelectMany(source => source.Controls).Distinct())
            control.Listeners.Add(this);
    }

    private void StopListening()
    {
        foreach (var control in sources.SelectMany(source => source.Controls))
            control.Listeners.Remove(this);
    }
}
