namespace Engine;

/// <summary>A keyboard, a mouse or another device of which the game knows one.</summary>
public sealed class InputDevice
{
    private readonly Dictionary<string, InputControl> controls = new(StringComparer.OrdinalIgnoreCase);

    internal InputDevice(string layout, params (string Path, string? Usage)[] controls)
    {
        Layout = layout;
        foreach (var (path, usage) in controls)
            this.controls.Add(path, new InputControl(this, path, usage));
    }

    /// <summary>As in bindings: Keyboard, Mouse, Touchscreen, Gamepad ...</summary>
    public string Layout { get; }

    public IReadOnlyCollection<InputControl> Controls => controls.Values;

    public InputControl this[string path] =>
        controls.TryGetValue(path, out var control) ? control : throw new KeyNotFoundException($"the {Layout} has no '{path}'");

    internal bool Has(string path) => controls.ContainsKey(path);
}
