/*
 * Builds a frame from a finished payload by writing the header and spreading the bytes over as
 * many blocks as they need. Call WriteToOutPacket once per packet and before reading Pieces, since
 * blocks are only ever added and Pieces cuts them by DataToWriteLenght.
 */
using System.Buffers.Binary;

namespace ServerData;

/// <summary>A frame to send.</summary>
public sealed class COutPacket(CBufferManager pBufferManager) : CPacketBase(pBufferManager)
{
    public const int Version = 1;

    /// <summary>The length of the whole frame.</summary>
    public int DataToWriteLenght { get; private set; }

    /// <summary>What to send, one piece after the other.</summary>
    public IEnumerable<ReadOnlyMemory<byte>> Pieces =>
        Buffers.Select((buffer, index) => (ReadOnlyMemory<byte>)buffer.AsMemory(0, GetLengthInBuffer(index, DataToWriteLenght)));

    public void WriteToOutPacket(ReadOnlySpan<byte> pData, bool pUseCompression, EHitId pHitIdType)
    {
        DataToWriteLenght = pData.Length + PREFIX_BYTES_LENGHT;

        var first = Buffers[0];
        BinaryPrimitives.WriteInt32LittleEndian(first.AsSpan(HIT_LENGHT_INDEX), DataToWriteLenght);
        BinaryPrimitives.WriteInt32LittleEndian(first.AsSpan(VERSION_INDEX), Version);
        BinaryPrimitives.WriteInt32LittleEndian(first.AsSpan(HIT_TYPE_INDEX), (int)pHitIdType);
        first[DATA_COMPRESSION_INDEX] = pUseCompression ? (byte)1 : (byte)0;

        var space = first.AsSpan(PREFIX_BYTES_LENGHT);
        // With blocks of 100 bytes, a payload of 187 puts 87 behind the header and 100 into a
        // second block. The comparison is strict, so an exact fit adds no empty third block.
        while (pData.Length > space.Length)
        {
            pData[..space.Length].CopyTo(space);
            pData = pData[space.Length..];
            space = GetNewBuffer();
        }
        pData.CopyTo(space);
    }
}
