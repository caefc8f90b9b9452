using System.Numerics;

namespace Engine;

public enum PointerButton
{
    Left,
    Right,
    Middle,
}

/// <summary>What a pointer does. Positions are pixels from the screen's lower left corner. The same object serves until the button is released.</summary>
public sealed class PointerEvent
{
    /// <summary>0 is the mouse, fingers count from 1.</summary>
    public int Id { get; init; }

    public PointerButton Button { get; init; }
    public Vector2 Position { get; set; }

    /// <summary>The way since the last event.</summary>
    public Vector2 Delta { get; set; }

    public Vector2 PressPosition { get; set; }

    /// <summary>Steps of the wheel.</summary>
    public Vector2 Scroll { get; set; }

    /// <summary>The topmost object below the pointer.</summary>
    public SceneObject? Hit { get; set; }
}

/// <summary>A graphic below the pointer.</summary>
public readonly record struct UiHit(SceneObject Object, Graphic Graphic);
