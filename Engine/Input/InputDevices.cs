using System.Numerics;
using VornEngine;

namespace Engine;

/// <summary>
/// All devices and what they report. The window reports what the player does, tests what a player would do. Reports
/// wait for the input phase of the next frame, which takes them in their order: a tap that is over before the frame
/// begins still goes down and up.
/// </summary>
public static class InputDevices
{
    private const int Touches = 10;
    private static readonly string[] Directions = ["up", "down", "left", "right"];

    private static readonly List<(InputControl Control, Vector2 Value)> Reports = [];
    private static readonly List<char> Typed = [];
    private static readonly InputControl[] KeyControls;

    public static readonly InputDevice Keyboard = new("Keyboard", [.. Enum.GetValues<Key>().Select(key => (NameOf(key), UsageOf(key)))]);
    public static readonly InputDevice Mouse = new("Mouse", ("position", null), ("scroll", null), ("leftButton", null), ("rightButton", null), ("middleButton", null));
    public static readonly InputDevice Touchscreen = new("Touchscreen", [.. Enumerable.Range(0, Touches).SelectMany(i => new (string, string?)[] { ($"touch{i}/position", null), ($"touch{i}/press", null) })]);
    public static readonly InputDevice Pen = new("Pen", ("position", null), ("tip", null));
    public static readonly InputDevice Gamepad = new("Gamepad",
    [
        ("buttonSouth", "Submit"), ("buttonEast", "Cancel"), ("buttonWest", null), ("buttonNorth", null), ("start", null), ("select", null),
        ("leftShoulder", null), ("rightShoulder", null), ("leftTrigger", null), ("rightTrigger", null), .. Stick("leftStick"), .. Stick("rightStick"), .. Stick("dpad"),
    ]);
    public static readonly InputDevice Joystick = new("Joystick", [.. Stick("stick")]);
    public static readonly InputDevice XRController = new("XRController", ("trigger", null));

    public static readonly IReadOnlyList<InputDevice> All = [Keyboard, Mouse, Touchscreen, Pen, Gamepad, Joystick, XRController];

    static InputDevices()
    {
        KeyControls = [.. Enum.GetValues<Key>().Select(key => Keyboard[NameOf(key)])];
        StaticState.OnRestart(Reset);
    }

    /// <summary>A control's new value. Of a stick it says its two directions as well.</summary>
    public static void Report(InputControl control, Vector2 value)
    {
        Reports.Add((control, value));
        if (!control.Device.Has(control.Path + "/up"))
            return;

        var parts = new Vector4(value.Y, -value.Y, -value.X, value.X);
        for (var i = 0; i < Directions.Length; i++)
            Reports.Add((control.Device[$"{control.Path}/{Directions[i]}"], new Vector2(Math.Max(0, parts[i]), 0)));
    }

    public static void Report(InputControl button, bool isDown) => Report(button, new Vector2(isDown ? 1 : 0, 0));

    public static void Report(Key key, bool isDown) => Report(KeyControls[(int)key], isDown);

    /// <summary>A character that the player wrote, after the keyboard's own rules for capitals and accents.</summary>
    public static void ReportTyped(char character) => Typed.Add(character);

    internal static InputControl Of(Key key) => KeyControls[(int)key];

    /// <summary>Hands over the oldest report.</summary>
    internal static bool TryTake(ref int next, out InputControl control, out Vector2 value)
    {
        if (next == Reports.Count)
        {
            Reports.Clear();
            (control, value) = (null!, default);
            return false;
        }
        (control, value) = Reports[next++];
        return true;
    }

    internal static void TakeTyped(List<char> into)
    {
        into.Clear();
        into.AddRange(Typed);
        Typed.Clear();
    }

    private static void Reset()
    {
        Reports.Clear();
        Typed.Clear();
        foreach (var device in All)
        {
            foreach (var control in device.Controls)
            {
                control.Value = default;
                control.Listeners.Clear();
            }
        }
    }

    private static string NameOf(Key key)
    {
        var name = key.ToString();
        return name.StartsWith("Digit", StringComparison.Ordinal) ? name[5..] : char.ToLowerInvariant(name[0]) + name[1..];
    }

    private static string? UsageOf(Key key) => key switch { Key.Escape => "Cancel", Key.Enter => "Submit", _ => null };

    private static IEnumerable<(string, string?)> Stick(string name) => Directions.Select(part => ($"{name}/{part}", (string?)null)).Prepend((name, null));
}
