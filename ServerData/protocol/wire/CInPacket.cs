using System.Buffers.Binary;
using VornEngine;

namespace ServerData;

/// <summary>A frame that is arriving. Read into <see cref="GetSpace"/> and tell <see cref="Advance"/> until it is valid.</summary>
public sealed class CInPacket(CBufferManager pBufferManager) : CPacketBase(pBufferManager)
{
    public int ReadedBytes { get; private set; }

    public bool LenghtReaded => ReadedBytes >= CSettings.SIZE_OF_DATA_LENGHT;

    /// <summary>The whole frame is there, and there is something in it.</summary>
    public bool IsInputValid => ReadedBytes > PREFIX_BYTES_LENGHT && ReadedBytes >= GetDataLenght();

    public EHitId HitId => (EHitId)GetInt(HIT_TYPE_INDEX);

    public bool IsCompressed => Buffers[0][DATA_COMPRESSION_INDEX] != 0;

    /// <summary>The length of the whole frame, as its sender says. Check it: it can be negative or far too great.</summary>
    public int GetDataLenght() => GetInt(HIT_LENGHT_INDEX);

    /// <summary>Where the next bytes belong: first the length alone, then as much as a block holds. Empty when nothing is missing.</summary>
    public Memory<byte> GetSpace()
    {
        var missing = (LenghtReaded ? GetDataLenght() : CSettings.SIZE_OF_DATA_LENGHT) - ReadedBytes;
        if (missing <= 0)
            return default;

        var position = ReadedBytes % CSettings.BUFFER_BLOCK_SIZE;
        var buffer = position == 0 && ReadedBytes > 0 ? GetNewBuffer() : Buffers[^1];
        return buffer.AsMemory(position, Math.Min(buffer.Length - position, missing));
    }

    public void Advance(int count) => ReadedBytes += count;

    /// <summary>The payload in one piece. Only one that fills several blocks is copied.</summary>
    public ArraySegment<byte> GetPayload()
    {
        var frame = Buffers.Count == 1 ? Buffers[0] : GetMergedData();
        return new ArraySegment<byte>(frame, PREFIX_BYTES_LENGHT, GetDataLenght() - PREFIX_BYTES_LENGHT);
    }

    public byte[] GetMergedData()
    {
        var merged = new byte[GetDataLenght()];
        CDebug.LogWarning($"CInPacket.GetMergedData {merged.Length} {Buffers.Count}");
        for (var i = 0; i < Buffers.Count; i++)
            Buffers[i].AsSpan(0, GetLengthInBuffer(i, merged.Length)).CopyTo(merged.AsSpan(i * CSettings.BUFFER_BLOCK_SIZE));
        return merged;
    }

    private int GetInt(int offset) => BinaryPrimitives.ReadInt32LittleEndian(Buffers[0].AsSpan(offset));
}
