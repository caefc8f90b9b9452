using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Asks Windows about the button that counts as the left one.</summary>
internal sealed partial class WindowsPressCounter : PressCounter
{
    private const int LeftButton = 1, RightButton = 2, AreButtonsSwapped = 23;

    /// <summary>The lowest bit tells whether the button went down since it was asked last.</summary>
    public override int Take() => GetAsyncKeyState(GetSystemMetrics(AreButtonsSwapped) == 0 ? LeftButton : RightButton) & 1;

    [LibraryImport("user32.dll")]
    private static partial short GetAsyncKeyState(int key);

    [LibraryImport("user32.dll")]
    private static partial int GetSystemMetrics(int index);
}
