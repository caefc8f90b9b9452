using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The C library of Linux learns to keep ever larger blocks for later instead of giving them back. Pictures of places that the
/// player has left are such blocks: after a few changes of place they were 250 MB.
/// </summary>
internal static unsafe class LinuxMemory
{
    private const int LargeBlock = 4_000_000;

    /// <summary>From this size on, a block is always given back to the system. Setting it also ends the learning.</summary>
    private const int MemoryMapThreshold = -3;

    public static void GiveBackLargeBlocks()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library) && NativeLibrary.TryGetExport(library, "mallopt", out var setOption))
            ((delegate* unmanaged<int, int, int>)setOption)(MemoryMapThreshold, LargeBlock);
    }
}
