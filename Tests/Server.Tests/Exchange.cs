/*
 * Sends a request to the server over a new TCP connection and returns the decoded answer. One Send
 * encodes a request and passes its pieces to the other, which also accepts raw bytes as they are.
 */
using System.Net;
using System.Net.Sockets;
using ServerData;

namespace Server;

/// <summary>Asks a server over TCP, one request at a time. The benchmarks use it, too.</summary>
internal sealed class Exchange(IPEndPoint address, ICrypt crypt, bool doCrypt = true)
{
    private const int Patience = 20_000;

    private readonly CBufferManager buffers = new(pMaxBufferBlock: 4);

    public IPEndPoint Address { get; set; } = address;

    public CHitResponseBase Send(CHitRequestBase request)
    {
        using var packet = new COutPacket(buffers);
        var error = new COutgoingDataPreparer(crypt).PrepareOutgoingData(request, packet, doCrypt);
        // A request that cannot be encoded comes back as an error answer without any connection
        // being opened.
        return error == EErrorState.Ok ? Send(packet.Pieces) : new CHitResponseBase(error);
    }

    public CHitResponseBase Send(params IEnumerable<ReadOnlyMemory<byte>> frame)
    {
        using var socket = new TcpClient { ReceiveTimeout = Patience };
        socket.Connect(Address);
        var stream = socket.GetStream();
        foreach (var piece in frame)
            stream.Write(piece.Span);

        using var packet = new CInPacket(buffers);
        // The packet offers space until the answer is complete. A read of 0 bytes before that
        // means that the server hung up.
        while (packet.GetSpace() is { Length: > 0 } space)
        {
            var count = stream.Read(space.Span);
            if (count == 0)
                throw new EndOfStreamException();
            packet.Advance(count);
        }
        stream.WriteByte(0);
        return (CHitResponseBase)new CIncomingDataPreparer(crypt).DecodeIncomingHit(packet, doCrypt).hit!;
    }
}
