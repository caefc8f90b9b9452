/*
 * Turns what the window library knows at each poll into reports to InputDevices. Read goes through
 * keys, mouse and gamepad in turn, compares each with what the last look found, and reports only
 * differences, so the arrays and vectors kept here must match what was reported. Presses too short
 * to be seen as a difference are reported as down and up in one go: for keys from the library's
 * list of pressed keys, for the left mouse button from the count of PressCounter.
 */
using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>Reports what keyboard, mouse and gamepad do. Read it after each poll of the window's events.</summary>
internal sealed class WindowInput
{
    private const int Gamepad = 0;

    /// <summary>
    /// Left of and below the picture, so that nothing in it lies under the pointer.
    /// </summary>
    private static readonly Vector2 Outside = new(-1);

    /// <summary>
    /// Built once, when the class is first used. A new member of Key that KeyOf cannot translate
    /// makes that fail, and with it all input.
    /// </summary>
    private static readonly (KeyboardKey Key, Key Named)[] Keys = [.. Enum.GetValues<Key>().Where(key => key != Key.None).Select(key => (KeyOf(key), key))];

    /// <summary>
    /// The left button must stay first: ReportTaps reaches it by index 0.
    /// </summary>
    private static readonly (MouseButton Button, InputControl Control)[] MouseButtons =
    [
        (MouseButton.Left, InputDevices.Mouse["leftButton"]),
        (MouseButton.Right, InputDevices.Mouse["rightButton"]),
        (MouseButton.Middle, InputDevices.Mouse["middleButton"]),
    ];

    private static readonly (GamepadButton Button, InputControl Control)[] GamepadButtons =
    [
        (GamepadButton.RightFaceDown, InputDevices.Gamepad["buttonSouth"]),
        (GamepadButton.RightFaceRight, InputDevices.Gamepad["buttonEast"]),
        (GamepadButton.RightFaceLeft, InputDevices.Gamepad["buttonWest"]),
        (GamepadButton.RightFaceUp, InputDevices.Gamepad["buttonNorth"]),
        (GamepadButton.MiddleRight, InputDevices.Gamepad["start"]),
        (GamepadButton.MiddleLeft, InputDevices.Gamepad["select"]),
        (GamepadButton.LeftTrigger1, InputDevices.Gamepad["leftShoulder"]),
        (GamepadButton.RightTrigger1, InputDevices.Gamepad["rightShoulder"]),
        (GamepadButton.LeftTrigger2, InputDevices.Gamepad["leftTrigger"]),
        (GamepadButton.RightTrigger2, InputDevices.Gamepad["rightTrigger"]),
    ];

    /// <summary>
    /// Each of these arrays runs parallel to its table above: the same index means the same key or
    /// button.
    /// </summary>
    private readonly bool[] keysDown = new bool[Keys.Length];
    private readonly bool[] mouseDown = new bool[MouseButtons.Length];
    private readonly bool[] gamepadDown = new bool[GamepadButtons.Length];
    private readonly PressCounter? presses = PressCounter.Open();
    /// <summary>
    /// Presses that the system has counted and the window has not shown yet. It is negative when
    /// the window was the first to show one.
    /// </summary>
    private int unseenPresses;
    /// <summary>
    /// Whether the pointer was inside at the last look, and at the one before. A press waiting in
    /// unseenPresses was counted at the last look and so happened after the one before, which is
    /// why ReportTaps asks pressedInside.
    /// </summary>
    private bool wasInside, pressedInside;
    private Vector2 pointer = Outside;
    private Vector2 leftStick, rightStick, directions;

    public void Read(int width, int height)
    {
        ReadKeys();
        ReadMouse(width, height);
        ReadGamepad();
    }

    private void ReadKeys()
    {
        // A key that went down and up again between two polls is only in this list.
        while (Raylib.GetKeyPressed() is not 0 and var pressed)
        {
            for (var i = 0; i < Keys.Length; i++)
            {
                // Left to the loop below are keys that were down at the last look or are down now,
                // since it sees their change. Reporting them here too would double the press.
                if (Keys[i].Key != (KeyboardKey)pressed || keysDown[i] || Raylib.IsKeyDown(Keys[i].Key))
                    continue;

                InputDevices.Report(Keys[i].Named, true);
                InputDevices.Report(Keys[i].Named, false);
            }
        }
        for (var i = 0; i < Keys.Length; i++)
            if (Changed(ref keysDown[i], Raylib.IsKeyDown(Keys[i].Key)))
                InputDevices.Report(Keys[i].Named, keysDown[i]);
        // The library gives whole Unicode characters, while typed text is reported in UTF-16
        // parts: U+1F600 arrives as one number and is reported as two. Numbers that are no valid
        // character are dropped.
        while (Raylib.GetCharPressed() is not 0 and var typed)
            if (Rune.TryCreate(typed, out var character))
                foreach (var part in character.ToString())
                    InputDevices.ReportTyped(part);
    }

    private void ReadMouse(int width, int height)
    {
        // The mouse is told in window units, the game counts pixels. In a window 800 units and
        // 1600 pixels wide the scale is 2, and 100 becomes 200. A size of zero is taken as 1 to
        // avoid dividing by it.
        var scale = new Vector2(width / (float)Math.Max(Raylib.GetScreenWidth(), 1), height / (float)Math.Max(Raylib.GetScreenHeight(), 1));
        var at = Raylib.GetMousePosition() * scale;
        // The window library keeps the last place inside, and what lies there would seem pointed at for ever.
        var isGone = !Raylib.IsCursorOnScreen() && !Cursor.Locked && !mouseDown.Contains(true);
        // The game counts y upwards: in a picture 600 high, 100 below the top becomes 500. A
        // pointer that leaves while a button is held keeps its real place, so that dragging goes
        // on.
        if (Changed(ref pointer, isGone ? Outside : new Vector2(at.X, height - at.Y)))
            InputDevices.Report(InputDevices.Mouse["position"], pointer);
        // Must come before the loop, because it needs mouseDown as the last look left it to
        // recognise a new press.
        ReportTaps(Raylib.IsMouseButtonDown(MouseButton.Left));
        for (var i = 0; i < MouseButtons.Length; i++)
            if (Changed(ref mouseDown[i], Raylib.IsMouseButtonDown(MouseButtons[i].Button)))
                InputDevices.Report(MouseButtons[i].Control, mouseDown[i]);
        var wheel = Raylib.GetMouseWheelMoveV();
        if (wheel != Vector2.Zero)
        {
            // The wheel has no lasting position, only a movement since the last poll, so it is set
            // back to zero at once.
            InputDevices.Report(InputDevices.Mouse["scroll"], wheel);
            InputDevices.Report(InputDevices.Mouse["scroll"], Vector2.Zero);
        }
    }

    /// <summary>
    /// Presses that the system has counted and the window has not shown were taps between two looks. As the two learn of a
    /// press at slightly different moments, one is believed only when the next look has not shown it either. And Windows
    /// lets the game wait while its title bar is pressed, which may end with the pointer inside a larger window.
    /// </summary>
    private void ReportTaps(bool isDown)
    {
        if (presses == null)
            return;

        var missed = unseenPresses;
        // Taken at every look, even when the pointer is elsewhere; otherwise clicks in other
        // windows would pile up and be taken for taps later.
        var counted = presses.Take();
        var isInside = Raylib.IsCursorOnScreen();
        // The window shows a new press, which uses up one that was counted. If the count lags
        // behind, this gives -1, and the press counted at the next look cancels it.
        if (isDown && !mouseDown[0])
            missed--;
        if (missed > 0 && pressedInside && isInside && Raylib.IsWindowFocused())
        {
            for (var i = 0; i < missed; i++)
            {
                InputDevices.Report(MouseButtons[0].Control, true);
                InputDevices.Report(MouseButtons[0].Control, false);
            }
        }
        // What was missed is now reported or given up, so only a debt below zero is carried on. A
        // tap counted as 1 at one look and not shown at the next is reported there. A press shown
        // and counted at the same look gives -1 + 1 = 0, and nothing is reported twice.
        unseenPresses = Math.Min(missed, 0) + counted;
        (pressedInside, wasInside) = (wasInside, isInside);
    }

    private void ReadGamepad()
    {
        if (!Raylib.IsGamepadAvailable(Gamepad))
            return;

        for (var i = 0; i < GamepadButtons.Length; i++)
            if (Changed(ref gamepadDown[i], Raylib.IsGamepadButtonDown(Gamepad, GamepadButtons[i].Button)))
                InputDevices.Report(GamepadButtons[i].Control, gamepadDown[i]);
        if (Changed(ref leftStick, Stick(GamepadAxis.LeftX, GamepadAxis.LeftY)))
            InputDevices.Report(InputDevices.Gamepad["leftStick"], leftStick);
        if (Changed(ref rightStick, Stick(GamepadAxis.RightX, GamepadAxis.RightY)))
            InputDevices.Report(InputDevices.Gamepad["rightStick"], rightStick);
        // Each axis is -1, 0 or 1; opposite directions held together cancel out.
        var pad = new Vector2(
            One(GamepadButton.LeftFaceRight) - One(GamepadButton.LeftFaceLeft),
            One(GamepadButton.LeftFaceUp) - One(GamepadButton.LeftFaceDown));
        if (Changed(ref directions, pad))
            InputDevices.Report(InputDevices.Gamepad["dpad"], directions);
    }

    /// <summary>Sticks at rest are never quite at zero.</summary>
    private static Vector2 Stick(GamepadAxis x, GamepadAxis y)
    {
        // The length of both axes together decides: (0.1, 0.1) is about 0.14 long and counts as
        // rest. Beyond that the value is passed on unscaled, so it starts at 0.15 and not at zero.
        // The library counts y downwards, hence the minus.
        const float play = 0.15f;
        var at = new Vector2(Raylib.GetGamepadAxisMovement(Gamepad, x), -Raylib.GetGamepadAxisMovement(Gamepad, y));
        return at.Length() < play ? Vector2.Zero : at;
    }

    private static float One(GamepadButton button) => Raylib.IsGamepadButtonDown(Gamepad, button) ? 1 : 0;

    /// <summary>
    /// Stores the new value before it returns true, so callers report the remembered field itself.
    /// </summary>
    private static bool Changed<T>(ref T last, T now) where T : IEquatable<T>
    {
        if (last.Equals(now))
            return false;

        last = now;
        return true;
    }

    /// <summary>
    /// The ranges rely on both enums listing these keys in the same unbroken order: Key.C is 2
    /// after Key.A and becomes KeyboardKey.A + 2. Keys without a line here must have the same name
    /// in both enums, or Parse throws.
    /// </summary>
    private static KeyboardKey KeyOf(Key key) => key switch
    {
        >= Key.A and <= Key.Z => KeyboardKey.A + (key - Key.A),
        >= Key.Digit0 and <= Key.Digit9 => KeyboardKey.Zero + (key - Key.Digit0),
        >= Key.Numpad0 and <= Key.Numpad9 => KeyboardKey.Kp0 + (key - Key.Numpad0),
        >= Key.F1 and <= Key.F12 => KeyboardKey.F1 + (key - Key.F1),
        Key.NumpadPlus => KeyboardKey.KpAdd,
        Key.NumpadMinus => KeyboardKey.KpSubtract,
        Key.NumpadMultiply => KeyboardKey.KpMultiply,
        Key.NumpadDivide => KeyboardKey.KpDivide,
        Key.NumpadPeriod => KeyboardKey.KpDecimal,
        Key.NumpadEnter => KeyboardKey.KpEnter,
        Key.UpArrow => KeyboardKey.Up,
        Key.DownArrow => KeyboardKey.Down,
        Key.LeftArrow => KeyboardKey.Left,
        Key.RightArrow => KeyboardKey.Right,
        Key.LeftCtrl => KeyboardKey.LeftControl,
        Key.RightCtrl => KeyboardKey.RightControl,
        Key.Equals => KeyboardKey.Equal,
        Key.Quote => KeyboardKey.Apostrophe,
        Key.Backquote => KeyboardKey.Grave,
        Key.Backslash => KeyboardKey.Backslash,
        _ => Enum.Parse<KeyboardKey>(key.ToString()),
    };
}
