namespace Engine;

public enum BindingKind
{
    /// <summary>A path that is read as it is.</summary>
    Direct,
    /// <summary>Stands for the <see cref="Part"/>s that follow: an axis, or two of them.</summary>
    Composite,
    Part,
}

/// <summary>Ties a control to an action.</summary>
/// <param name="Path">The control, such as <c>&lt;Keyboard&gt;/numpad3</c>; of a composite <c>Axis</c> or <c>Vector2</c>.</param>
public sealed record InputBinding(string Action, string Path)
{
    public string Name { get; init; } = "";

    /// <summary>Labels, parted by semicolons.</summary>
    public string Groups { get; init; } = "";

    /// <summary>Which direction of the composite before it this is: up, down, left, right, positive or negative.</summary>
    public string Part { get; init; } = "";

    public BindingKind Kind => Part.Length > 0 ? BindingKind.Part : Path is "Axis" or "Vector2" ? BindingKind.Composite : BindingKind.Direct;
}

/// <summary>Picks bindings: all that it names must fit.</summary>
public readonly record struct BindingMask(string? Group = null, string? Path = null, string? Action = null)
{
    public bool Fits(InputBinding binding) =>
        (Group == null || binding.Groups.Split(';').Contains(Group, StringComparer.OrdinalIgnoreCase))
        && (Path == null || binding.Path.Equals(Path, StringComparison.OrdinalIgnoreCase))
        && (Action == null || binding.Action.Equals(Action, StringComparison.OrdinalIgnoreCase));
}
