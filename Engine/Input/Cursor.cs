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

    /// <summary>The image when it is to be seen right now; the system's own pointer hides then.</summary>
    internal static Texture? ShownImage => Visible && !Locked ? Image : null;

    /// <summary>Where the image lies on the screen.</summary>
    internal static Rect Area
    {
        get
        {
            var at = InputDevices.Mouse["position"].Value;
            return Image == null ? default : new Rect(at.X - HotSpot.X, at.Y + HotSpot.Y - Image.Height, Image.Width, Image.Height);
        }
    }

    /// <summary>None brings the system's own pointer back.</summary>
    public static void SetImage(Texture? image, Vector2 hotSpot) => (Image, HotSpot) = (image, hotSpot);
}
