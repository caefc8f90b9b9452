using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Where the processor draws, pictures lie in memory of the C library. This makes it fit for their size.</summary>
public static unsafe partial class LinuxMemory
{
    private const string LibrarySettings = "GLIBC_TUNABLES";
    private const string LargePages = "glibc.malloc.hugetlb=1";
    private const string DoubleMapping = "DOTNET_EnableWriteXorExecute";

    private const int LargeBlock = 4_000_000;

    /// <summary>From this size on, a block is always given back to the system. Setting it also ends the learning.</summary>
    private const int MemoryMapThreshold = -3;

    /// <summary>
    /// Linux clears fresh memory page by page. With large pages the game starts a second sooner, and the longest frame of a
    /// change of place takes two thirds of its time. The library reads this setting only when a program begins, so this one
    /// begins again, as the same process. Call it first.
    /// </summary>
    /// <remarks>
    /// .NET, too, then leaves out to map the memory of each method that it compiles twice, once to write and once to run it:
    /// that takes another 0.2 s from the start.
    /// </remarks>
    public static void BeginWithLargePages()
    {
        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable(LibrarySettings) != null
            || SetEnvironment(LibrarySettings, LargePages, 0) != 0 || SetEnvironment(DoubleMapping, "0", 0) != 0)
            return;

        var arguments = File.ReadAllBytes("/proc/self/cmdline");
        fixed (byte* first = arguments)
        {
            var starts = new List<nint>();
            for (var i = 0; i < arguments.Length; i += arguments.AsSpan(i).IndexOf((byte)0) + 1)
                starts.Add((nint)(first + i));
            starts.Add(0);
            fixed (nint* all = starts.ToArray())
                _ = Execute(Environment.ProcessPath!, all);     // comes back only if it has failed, and then all goes on as it is
        }
    }

    /// <summary>
    /// The library learns to keep ever larger blocks for later instead of giving them back. Pictures of places that the player
    /// has left are such blocks: after a few changes of place they were 250 MB.
    /// </summary>
    internal static void GiveBackLargeBlocks()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library) && NativeLibrary.TryGetExport(library, "mallopt", out var setOption))
            ((delegate* unmanaged<int, int, int>)setOption)(MemoryMapThreshold, LargeBlock);
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetEnvironment(string name, string value, int overwrite);

    [LibraryImport("libc", EntryPoint = "execv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Execute(string path, nint* arguments);
}
