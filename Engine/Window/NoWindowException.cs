using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The machine lacks what a window needs. The message is for whoever has started the game.</summary>
public sealed partial class NoWindowException(string message) : Exception(message)
{
    internal const string NoDriver = "no window opens: the game needs a screen and a graphics driver with OpenGL 3.3";

    /// <summary>Players on Windows have no console to read it in.</summary>
    public void Tell()
    {
        Console.Error.WriteLine(Message);
        if (OperatingSystem.IsWindows() && GetConsoleWindow() == 0)
            _ = MessageBox(0, Message, AppDomain.CurrentDomain.FriendlyName, 0);
    }

    [LibraryImport("kernel32.dll")]
    private static partial nint GetConsoleWindow();

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
