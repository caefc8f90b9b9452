using System.Numerics;
using VornEngine;

namespace Engine;

/// <summary>The input phase: reports become values, actions and steps of the pointer, one after the other.</summary>
internal static class InputSystem
{
    private static readonly HashSet<InputControl> Pressed = [];
    private static readonly HashSet<InputControl> Released = [];
    private static readonly List<InputAction> NewlyEnabled = [];
    private static readonly List<InputAction> Called = [];
    private static readonly List<char> Characters = [];

    static InputSystem() => StaticState.OnRestart(() =>
    {
        Pressed.Clear();
        Released.Clear();
        NewlyEnabled.Clear();
        Characters.Clear();
    });

    public static IReadOnlyList<char> Typed => Characters;

    public static bool WasPressed(InputControl control) => Pressed.Contains(control);

    public static bool WasReleased(InputControl control) => Released.Contains(control);

    /// <summary>Some actions ask for what is held already when they are enabled; they learn it in the next input phase.</summary>
    public static void LookAtStart(InputAction action) => NewlyEnabled.Add(action);

    public static void Step()
    {
        Pressed.Clear();
        Released.Clear();
        InputDevices.TakeTyped(Characters);
        foreach (var action in NewlyEnabled)
            Called.Add(action);
        NewlyEnabled.Clear();
        Call(null);

        // One after the other: a quick tap goes down and up within a frame, and what an action does at its end comes too late for its beginning.
        var next = 0;
        while (InputDevices.TryTake(ref next, out var control, out var value))
            Change(control, value);
        EventSystem.Current.Rest();
    }

    private static void Change(InputControl control, Vector2 value)
    {
        if (control.Value == value)
            return;

        var wasPressed = control.IsPressed;
        control.Value = value;
        if (control.IsPressed != wasPressed)
            (wasPressed ? Released : Pressed).Add(control);

        Called.AddRange(control.Listeners);
        Call(control);
        EventSystem.Current.Step(control, value);
    }

    /// <summary>A handler may enable and disable actions, which changes the lists of their controls.</summary>
    private static void Call(InputControl? changed)
    {
        for (var i = 0; i < Called.Count; i++)
            Called[i].Refresh(changed);
        Called.Clear();
    }
}
