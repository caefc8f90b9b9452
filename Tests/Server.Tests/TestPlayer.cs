using System.Net.Sockets;
using ServerData;
using VornEngine;

namespace Server.Tests;

/// <summary>Speaks with the server as the game does, but for one request at a time and without an opinion about the answers.</summary>
internal sealed class TestPlayer(TestServer server, string userId)
{
    private readonly CBufferManager buffers = new(pMaxBufferBlock: 4);

    public string? Token { get; set; }

    /// <summary>The state at the last connection.</summary>
    public CPlayerTransportData State { get; private set; } = null!;

    public string Ticket => new CSignInTickets(CCipherKeyStore.Open(server.Folder)).Issue(userId);

    public CConnectHitResponse Connect(CConnectionTransportData? wishes = null)
    {
        var response = Ask<CConnectHitResponse>(new CConnectHitRequest(Ticket, true, "device", wishes ?? new CConnectionTransportData()));
        Token = response.CommunicationToken;
        State = response.Player;
        return response;
    }

    /// <summary>Fails for an answer of another kind, such as an error.</summary>
    public TResponse Ask<TResponse>(CHitRequestBase request) where TResponse : CHitResponseBase
    {
        var response = Send(request);
        Assert.Equal(EErrorState.Ok, response.Error);
        return Assert.IsType<TResponse>(response);
    }

    public EErrorState ErrorOf(CHitRequestBase request) => Send(request).Error;

    public CHitResponseBase Send(CHitRequestBase request)
    {
        using var socket = new TcpClient();
        socket.Connect(server.Server.Address);
        socket.ReceiveTimeout = 10_000;

        using var packet = new COutPacket(buffers);
        Write(request, packet);
        foreach (var piece in packet.Pieces)
            socket.GetStream().Write(piece.Span);
        return Read(socket.GetStream());
    }

    private void Write(CHitRequestBase request, COutPacket packet)
    {
        if (request is CHitRequestTokenBased tokenBased)
        {
            CBaseRequestData.Token = Token;
            tokenBased.LoadToken();
        }
        Assert.Equal(EErrorState.Ok, new COutgoingDataPreparer(Crypt).PrepareOutgoingData(request, packet, server.DoCrypt));
    }

    private CHitResponseBase Read(NetworkStream stream)
    {
        using var packet = new CInPacket(buffers);
        while (packet.GetSpace() is { Length: > 0 } space)
        {
            var count = stream.Read(space.Span);
            Assert.NotEqual(0, count);
            packet.Advance(count);
        }
        stream.WriteByte(0);
        return Assert.IsType<CHitResponseBase>(new CIncomingDataPreparer(Crypt).DecodeIncomingHit(packet, server.DoCrypt).hit, exactMatch: false);
    }

    private CClientCrypt Crypt
    {
        get
        {
            var keys = CCipherKeyStore.Open(server.Folder);
            return new CClientCrypt(keys.R1, keys.R2, keys.R3, keys.R4);
        }
    }
}
