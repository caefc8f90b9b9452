using Client;
using Server;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>The game's own local server, a given one or one with a folder for one player. Requests are answered before they return, unless there is a <see cref="Delay"/>.</summary>
internal sealed class LocalHits : CServerHits
{
    private readonly Queue<(float Time, Action Tell)> answers = new();
    private string? ownFolder;
    private LocalServer? server;
    private Exchange exchange = null!;
    private CSignInTickets tickets = null!;
    private string userId = "";

    /// <summary>What goes wrong on purpose.</summary>
    public ServerFaults Faults
    {
        get => server!.Faults;
        set => server!.Faults = value;
    }

    /// <summary>For how many seconds the game waits for each answer.</summary>
    public float Delay { get; set; }

    /// <summary>Fills the player with what the server knows.</summary>
    public void Connect(CPlayer player)
    {
        if (server == null)
        {
            ownFolder = Directory.CreateTempSubdirectory("server").FullName;
            Use(LocalServer.Start(new ServerOptions { Folder = ownFolder }), ownFolder);
        }
        var response = (CConnectHitResponse)Send(new CConnectHitRequest(tickets.Issue("player"), true, "device", new CConnectionTransportData()));
        player.SetupTransportData(response.Player, newlyGeneratedEnergyCount: 0);
    }

    public override void AddHitBase<TRequest, TResponse>(
        TRequest request, Action<TResponse>? pResult, Action<EErrorState>? pOnError, CServerWaitingScreenToken? pWaitingScreenToken, bool delayedWaitingScreen)
    {
        var response = Send(request);
        if (response.Error == EErrorState.InvalidCommunicationToken)
        {
            // Much time has passed on the test's clock. The game itself asks for a new token before that.
            CBaseRequestData.Token = ((CRefreshTokenResponse)Send(new CRefreshTokenRequest(tickets.Issue(userId), null))).CommunicationToken;
            response = Send(request);
        }
        if (Delay > 0)
            answers.Enqueue((Engine.Time.UnscaledNow + Delay, Answer));
        else
            Answer();

        void Answer()
        {
            if (response.Error == EErrorState.Ok)
                pResult?.Invoke((TResponse)response);
            else if (pOnError != null)
                pOnError(response.Error);
            else
                CDebug.LogError($"The server refuses {typeof(TRequest).Name}: {response.Error}");
        }
    }

    protected override void OnUpdate()
    {
        while (answers.TryPeek(out var next) && next.Time <= Engine.Time.UnscaledNow)
            answers.Dequeue().Tell();
    }

    protected override void OnDestroy()
    {
        if (ownFolder == null)
            return;

        server!.Dispose();
        Directory.Delete(ownFolder, recursive: true);
    }

    private void Ctor(LocalServer server) => Use(server, Engine.Folders.Data);

    private void Use(LocalServer server, string folder)
    {
        this.server = server;
        var keys = CCipherKeyStore.Open(folder);
        exchange = new Exchange(server.Address, new CClientCrypt(keys.R1, keys.R2, keys.R3, keys.R4));
        tickets = new CSignInTickets(keys);
    }

    private CHitResponseBase Send(CHitRequestBase request)
    {
        (request as CHitRequestTokenBased)?.LoadToken();
        var response = exchange.Send(request);
        if (request is CConnectHitRequest connecting && response is CConnectHitResponse connected)
            (userId, CBaseRequestData.Token) = (tickets.GetUserId(connecting.AuthToken)!, connected.CommunicationToken);
        return response;
    }
}
