namespace Engine;

/// <summary>The keys as they are in this frame.</summary>
public static class Keyboard
{
    /// <summary>What the player wrote since the last frame.</summary>
    public static IReadOnlyList<char> Typed => InputSystem.Typed;

    public static bool Held(Key key) => InputDevices.Of(key).IsPressed;

    /// <summary>Went down since the last frame, even when it is up again.</summary>
    public static bool Pressed(Key key) => InputSystem.WasPressed(InputDevices.Of(key));

    public static bool Released(Key key) => InputSystem.WasReleased(InputDevices.Of(key));

    /// <summary>From -1 to 1. The axes are <c>Horizontal</c> (arrows, A and D) and <c>Vertical</c> (arrows, W and S).</summary>
    public static float Axis(string name) => name switch
    {
        "Horizontal" => Pull(Key.RightArrow, Key.D) - Pull(Key.LeftArrow, Key.A),
        "Vertical" => Pull(Key.UpArrow, Key.W) - Pull(Key.DownArrow, Key.S),
        _ => throw new ArgumentException($"there is no axis '{name}'"),
    };

    private static float Pull(Key first, Key second) => Held(first) || Held(second) ? 1 : 0;
}
