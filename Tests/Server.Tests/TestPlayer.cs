using System.Net;
using ServerData;
using VornEngine;

namespace Server.Tests;

/// <summary>Speaks with the server as the game does, but without an opinion about the answers.</summary>
internal sealed class TestPlayer
{
    private readonly CCipherKeyMaterial keys;
    private readonly string userId;
    private readonly Exchange exchange;

    public TestPlayer(IPEndPoint address, string folder, string userId, bool doCrypt = true)
    {
        this.userId = userId;
        keys = CCipherKeyStore.Open(folder);
        exchange = new Exchange(address, new CClientCrypt(keys.R1, keys.R2, keys.R3, keys.R4), doCrypt);
    }

    public string? Token { get; set; }

    /// <summary>The state at the last connection.</summary>
    public CPlayerTransportData State { get; private set; } = null!;

    /// <summary>What the sign-in would vouch with.</summary>
    public string Ticket => new CSignInTickets(keys).Issue(userId);

    public void MoveTo(IPEndPoint address) => exchange.Address = address;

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
        if (request is CHitRequestTokenBased tokenBased)
        {
            CBaseRequestData.Token = Token;
            tokenBased.LoadToken();
        }
        return exchange.Send(request);
    }
}
