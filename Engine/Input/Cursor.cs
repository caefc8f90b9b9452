using System.Numerics;
using VornEngine;

namespace Engine;

/// <summary>The mouse pointer. The window shows it as it is described here.</summary>
public static class Cursor
{
    static Cursor() => StaticState.OnRestart(() => (Visible, Locked, Image, HotSpot) = (true, false, null, default));

    public static bool Visible { get; set; } = true;

    /// <summary>Held in the window's middle, for looking around.</summary>
    public static bool Locked { get; set; }

    public static Texture? Image { get; private set; }

    /// <summary>The point of the image that lies on the pointer's position, from its upper left corner.</summary>
    public static Vector2 HotSpot { get; private set; }

    /// <summary>None brings the system's own pointer back.</summary>
    public static void SetImage(Texture? image, Vector2 hotSpot) => (Image, HotSpot) = (image, hotSpot);
}
