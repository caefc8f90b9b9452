using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>The screen as it was when the game asked first.</summary>
public static class CScreen
{
    private const float LowAspectRatio = 1.7f;

    private static Vector2? size;
    private static int lastSafeAreaRecalculationFrame = -1;
    private static Rect _safeArea;

    static CScreen() => StaticState.OnRestart(() => (size, lastSafeAreaRecalculationFrame) = (null, -1));

    public static Vector2 Size => size ??= new Vector2(Screen.Width, Screen.Height);

    /// <summary>Where nothing of the device covers the picture. The device is asked once a frame.</summary>
    public static Rect SafeArea
    {
        get
        {
            if (Time.Frame != lastSafeAreaRecalculationFrame)
                _safeArea = Screen.SafeArea;
            lastSafeAreaRecalculationFrame = Time.Frame;
            return _safeArea;
        }
    }

    /// <summary>All of the present width that lies outside of the safe area.</summary>
    public static float SafeAreaRight => Screen.Width - SafeArea.Width;

    /// <summary>Makes sure that the size is read now.</summary>
    public static void Init() => _ = Size;

    /// <summary>Narrower than most screens.</summary>
    public static bool IsLowAspectRatio() => Size.X / Size.Y < LowAspectRatio;
}
