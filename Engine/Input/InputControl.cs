using System.Numerics;

namespace Engine;

/// <summary>A key, button, stick or position of a device.</summary>
/// <param name="usage">What the control is commonly used for, whatever the device: Cancel or Submit.</param>
public sealed class InputControl(InputDevice device, string path, string? usage)
{
    private const float PressPoint = 0.5f;

    /// <summary>The enabled actions that are bound to it.</summary>
    internal readonly List<InputAction> Listeners = [];

    public InputDevice Device => device;

    /// <summary>Such as <c>leftStick/up</c>.</summary>
    public string Path => path;

    /// <summary>Buttons have 0 or 1 as their first number.</summary>
    public Vector2 Value { get; internal set; }

    public bool IsPressed => Value.X >= PressPoint;

    /// <summary>
    /// Whether a binding's path means this control: <c>&lt;Mouse&gt;/leftButton</c>, <c>&lt;Touchscreen&gt;/touch*/press</c>,
    /// <c>*/{Cancel}</c>, or <c>&lt;Keyboard&gt;/#(I)</c> for the key that writes that letter.
    /// </summary>
    internal bool Matches(string binding)
    {
        var slash = binding.IndexOf('/');
        if (slash < 0)
            return false;

        var layout = binding.AsSpan(0, slash);
        var wanted = binding.AsSpan(slash + 1);
        if (layout is not "*" && !layout.Trim("<>").Equals(device.Layout, StringComparison.OrdinalIgnoreCase))
            return false;
        if (wanted.StartsWith("{"))
            return usage != null && wanted.Trim("{}").Equals(usage, StringComparison.OrdinalIgnoreCase);
        if (wanted.StartsWith("#("))
            wanted = wanted[2..^1];
        return MatchesPath(wanted);
    }

    private bool MatchesPath(ReadOnlySpan<char> wanted)
    {
        var star = wanted.IndexOf('*');
        if (star < 0)
            return wanted.Equals(path, StringComparison.OrdinalIgnoreCase);

        ReadOnlySpan<char> start = wanted[..star], end = wanted[(star + 1)..];
        return path.Length >= start.Length + end.Length
            && path.AsSpan().StartsWith(start, StringComparison.OrdinalIgnoreCase)
            && path.AsSpan().EndsWith(end, StringComparison.OrdinalIgnoreCase);
    }
}
