using Client;
using Server;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>The game's own local server, with a folder for one player. Requests are answered before they return.</summary>
internal sealed class LocalHits : CServerHits
{
    private readonly string folder = Directory.CreateTempSubdirectory("server").FullName;
    private LocalServer server = null!;
    private Exchange exchange = null!;
    private CSignInTickets tickets = null!;
    private string? token;

    /// <summary>What goes wrong on purpose.</summary>
    public ServerFaults Faults
    {
        get => server.Faults;
        set => server.Faults = value;
    }

    /// <summary>Fills the player with what the server knows.</summary>
    public void Connect(CPlayer player)
    {
        if (server == null)
            Start();
        var response = (CConnectHitResponse)exchange.Send(new CConnectHitRequest(tickets.Issue("player"), true, "device", new CConnectionTransportData()));
        token = response.CommunicationToken;
        player.SetupTransportData(response.Player, newlyGeneratedEnergyCount: 0);
    }

    public override void AddHitBase<TRequest, TResponse>(
        TRequest request, Action<TResponse>? pResult, Action<EErrorState>? pOnError, CServerWaitingScreenToken? pWaitingScreenToken, bool delayedWaitingScreen)
    {
        if (request is CHitRequestTokenBased tokenBased)
        {
            CBaseRequestData.Token = token;
            tokenBased.LoadToken();
        }
        var response = exchange.Send(request);
        if (response.Error == EErrorState.Ok)
            pResult?.Invoke((TResponse)response);
        else
            pOnError?.Invoke(response.Error);
    }

    protected override void OnDestroy()
    {
        server?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void Start()
    {
        server = LocalServer.Start(new ServerOptions { Folder = folder });
        var keys = CCipherKeyStore.Open(folder);
        exchange = new Exchange(server.Address, new CClientCrypt(keys.R1, keys.R2, keys.R3, keys.R4));
        tickets = new CSignInTickets(keys);
    }
}
