namespace ServerData;

/// <summary>
/// A frame in memory. Its header holds the length of the whole frame, the version, the hit (four bytes each, the lowest
/// first) and whether the payload is compressed (one byte). Disposing gives the blocks back.
/// </summary>
public abstract class CPacketBase : IDisposable
{
    public const int HIT_LENGHT_INDEX = 0;
    public const int VERSION_INDEX = 4;
    public const int HIT_TYPE_INDEX = 8;
    public const int DATA_COMPRESSION_INDEX = 12;
    public const int PREFIX_BYTES_LENGHT = 13;

    private readonly CBufferManager bufferManager;
    private readonly List<byte[]> buffers = [];

    protected CPacketBase(CBufferManager pBufferManager)
    {
        bufferManager = pBufferManager;
        GetNewBuffer();
    }

    /// <summary>The blocks in the order of the frame's bytes. All but the last one are full.</summary>
    public IReadOnlyList<byte[]> Buffers => buffers;

    public void Dispose()
    {
        foreach (var buffer in buffers)
            bufferManager.FreeBuffer(buffer);
        buffers.Clear();
        GC.SuppressFinalize(this);
    }

    protected byte[] GetNewBuffer()
    {
        buffers.Add(bufferManager.GetFreeBuffer());
        return buffers[^1];
    }

    /// <summary>The part of a block that a frame of this length fills.</summary>
    protected static int GetLengthInBuffer(int index, int frameLength) =>
        Math.Min(CSettings.BUFFER_BLOCK_SIZE, frameLength - index * CSettings.BUFFER_BLOCK_SIZE);
}
