using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Plays what the game sounds like on the player's machine. A thread of the sound card asks for each next bit.</summary>
internal sealed unsafe class SoundCard : IDisposable
{
    /// <summary>About a fiftieth of a second: short enough for clicks, long enough for a slow machine.</summary>
    private const int BufferFrames = 1024;

    /// <summary>A sound server that has gone meanwhile never says goodbye, and the game must end all the same.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    private readonly AudioStream stream;

    private SoundCard()
    {
        Raylib.SetAudioStreamBufferSizeDefault(BufferFrames);
        stream = Raylib.LoadAudioStream(SoundMix.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
    }

    /// <summary>Null, with a line in the log, on a machine without sound.</summary>
    public static SoundCard? Open()
    {
        if (OperatingSystem.IsLinux())
            Quieten();
        Raylib.InitAudioDevice();
        if (Raylib.IsAudioDeviceReady())
            return new SoundCard();

        EngineLog.Write(LogType.Warning, "this machine plays no sound; the game goes on without");
        return null;
    }

    public void Dispose()
    {
        Raylib.StopAudioStream(stream);
        Raylib.UnloadAudioStream(stream);
        if (OperatingSystem.IsLinux())
            Task.Run(Raylib.CloseAudioDevice).Wait(Patience);
        else
            Raylib.CloseAudioDevice();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames) => SoundMix.Fill(new Span<float>(buffer, (int)frames * 2));

    /// <summary>The system's sound library writes a page of text for each card that it does not find.</summary>
    private static void Quieten()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out var library) && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged[Cdecl]<void*, int>)setHandler)((delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void>)&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(byte* file, int line, byte* function, int error, byte* format)
    {
    }
}
