namespace Engine;

/// <summary>Actions that belong together and are switched on together.</summary>
public sealed class InputMap
{
    private readonly List<InputAction> actions = [];

    internal InputMap(string name) => Name = name;

    public string Name { get; }

    public IReadOnlyList<InputAction> Actions => actions;

    /// <summary>In the order of the file; a composite is followed by its parts.</summary>
    public IReadOnlyList<InputBinding> Bindings { get; internal set; } = [];

    /// <summary>Whether any of its actions is enabled.</summary>
    public bool Enabled => actions.Exists(action => action.Enabled);

    public void Enable()
    {
        foreach (var action in actions)
            action.Enable();
    }

    public void Disable()
    {
        foreach (var action in actions)
            action.Disable();
    }

    /// <summary>Takes the keys away from all its actions; they stay and can be enabled.</summary>
    public void Unbind()
    {
        Bindings = [];
        Resolve(null, null);
    }

    public InputAction? FindAction(string name) => actions.Find(action => action.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    internal void Add(InputAction action) => actions.Add(action);

    /// <summary>Ties every action to the controls that its bindings mean.</summary>
    internal void Resolve(BindingMask? mask, InputDevice[]? devices)
    {
        var controls = (devices ?? InputDevices.All).SelectMany(device => device.Controls).ToArray();
        foreach (var action in actions)
            action.SetSources(SourcesOf(action, mask, controls));
    }

    private IEnumerable<InputSource> SourcesOf(InputAction action, BindingMask? mask, InputControl[] controls)
    {
        for (var i = 0; i < Bindings.Count; i++)
        {
            var binding = Bindings[i];
            if (binding.Action != action.Name || binding.Kind == BindingKind.Part)
                continue;

            if (binding.Kind == BindingKind.Composite)
            {
                var parts = Bindings.Skip(i + 1).TakeWhile(part => part.Kind == BindingKind.Part).Where(Fits);
                yield return new InputSource(parts.SelectMany(part => Find(part).Select(control => (control, InputSource.DirectionOf(part.Part)))));
            }
            else if (Fits(binding))
            {
                foreach (var control in Find(binding))
                    yield return new InputSource(control);
            }
        }

        bool Fits(InputBinding binding) => mask?.Fits(binding) ?? true;
        IEnumerable<InputControl> Find(InputBinding binding) => controls.Where(control => control.Matches(binding.Path));
    }
}
