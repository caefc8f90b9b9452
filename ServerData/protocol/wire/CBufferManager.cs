namespace ServerData;

/// <summary>
/// Keeps the blocks in which frames are put together. Nobody waits for one: when all are in use, another is made and given
/// up afterwards. Any thread may ask.
/// </summary>
/// <param name="pMaxBufferBlock">How many free blocks are kept.</param>
public sealed class CBufferManager(int pMaxBufferBlock)
{
    private readonly Stack<byte[]> freeBuffers = new();

    public byte[] GetFreeBuffer()
    {
        lock (freeBuffers)
            if (freeBuffers.TryPop(out var buffer))
                return buffer;
        return GC.AllocateUninitializedArray<byte>(CSettings.BUFFER_BLOCK_SIZE);
    }

    public void FreeBuffer(byte[] buffer)
    {
        lock (freeBuffers)
            if (freeBuffers.Count < pMaxBufferBlock)
                freeBuffers.Push(buffer);
    }
}
