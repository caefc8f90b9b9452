using System.Buffers;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Pixels on their way to the graphics card. They are free as soon as they have arrived, where large arrays would stay until
/// the garbage collector looks for them: up to 300 MB when a fight begins.
/// </summary>
internal sealed unsafe class PixelMemory(int length) : MemoryManager<byte>
{
    private void* start = NativeMemory.Alloc((nuint)length);

    /// <summary>For pictures that are given up on their way.</summary>
#pragma warning disable CA2015 // Whoever works on a span keeps the memory itself until it is done.
    ~PixelMemory() => Dispose(disposing: false);
#pragma warning restore CA2015

    public override Span<byte> GetSpan()
    {
        ObjectDisposedException.ThrowIf(start == null, this);
        return new Span<byte>(start, length);
    }

    /// <summary>It never moves.</summary>
    public override MemoryHandle Pin(int elementIndex = 0) => new((byte*)start + elementIndex, pinnable: this);

    public override void Unpin()
    {
    }

    protected override void Dispose(bool disposing)
    {
        NativeMemory.Free(start);
        start = null;
    }
}
