/*
 * Opens, renews and deletes the player's session. The entry points first run AskForTicket, which
 * gets a ticket from the sign-in service and hands it to a callback that builds the request; only
 * the longer DeletePlayer takes a ticket its caller already has. Connecting and deleting go
 * through AddHitBase, while renewal goes straight to ServerClient, because AddHitBase itself
 * starts a renewal when the token is old. The reply to a connection passes through OnConnected and
 * SetUpSession before the caller hears of it.
 */
using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

public partial class CServerHits
{
    /// <summary>A player was deleted since the game was started.</summary>
    private bool playerDeleted;

    /// <summary>What the sign-in service vouched with at the last connection. Never write it to a log.</summary>
    public string? LastUsedToken { get; private set; }

    /// <summary>Opens a session with the server and sets up what depends on who plays.</summary>
    public void ConnectHit(Action<CConnectHitResponse> pCallback, Action<EErrorState> pOnError) =>
        Run(AskForTicket(ticket => Connect(ticket, pCallback, pOnError)));

    /// <summary>Renews what tells the server who asks.</summary>
    /// <param name="serverWaitingScreenToken">Whoever waits for what follows waits for this, too.</param>
    public void RefreshCommunicationTokenHit(
        Action pCallback, CServerWaitingScreenToken? serverWaitingScreenToken = null, bool delayedWaitingScreen = false) => Run(AskForTicket(ticket =>
    {
        // Without a ticket nothing is sent. The action handed to the dialog starts the whole
        // renewal again with the same callback, so the request that AddHitBase holds back is not
        // lost.
        if (string.IsNullOrEmpty(ticket))
        {
            errorMessageManager.ShowErrorState(EErrorState.ClientOffline, () => RefreshCommunicationTokenHit(pCallback, serverWaitingScreenToken, delayedWaitingScreen));
            return;
        }

        var request = new CRefreshTokenRequest(ticket, CConfigServer.Instance!.ConnectionData.OverrideUid);
        // This leaves lastCommunicationTime alone; the request that pCallback then sends sets it
        // when its answer comes. While ServerClient is null nothing is sent and pCallback does not
        // run.
        ServerClient?.AddHit<CRefreshTokenRequest, CRefreshTokenResponse>(request, null, _ => pCallback(), serverWaitingScreenToken, delayedWaitingScreen);
    }));

    /// <summary>Deletes all that the server knows of the player, and signs out.</summary>
    public void DeletePlayer(Action<CDeletePlayerHitResponse>? result) => Run(AskForTicket(ticket =>
        DeletePlayer(ticket ?? "", firebaseAuth.IsAnonymous, Device.Id, CConfigServer.Instance!.ConnectionData.OverrideUid, response =>
        {
            // The other overload has already cleared the token and the local data when this runs.
            // Signing out before result lets the caller start again as nobody.
            firebaseAuth.SignOut();
            result?.Invoke(response);
        })));

    /// <summary>
    /// Deletes the player but does not sign out, so that Connect can go on with the same sign-in.
    /// Local data stays until the server has answered.
    /// </summary>
    public void DeletePlayer(string authToken, bool isSignedInAnonymously, string deviceId, string? overrideUid, Action<CDeletePlayerHitResponse>? result)
    {
        var request = new CDeletePlayerHitRequest(authToken, isSignedInAnonymously, deviceId, overrideUid);
        AddHitBase<CDeletePlayerHitRequest, CDeletePlayerHitResponse>(request, response =>
        {
            // Must be set before result runs: Connect passes a callback that connects again, and
            // without this mark the deletePlayer setting would delete the new player too, over and
            // over.
            playerDeleted = true;
            CPlayerPrefsX.DeleteAll();
            // From here IsConnected is false, so OnQuit sends no play time for a player who is
            // gone.
            CBaseRequestData.Token = null;
            saveController.MarkersData.Delete();
            result?.Invoke(response);
        }, null, null, false);
    }

    /// <summary>Lets the sign-in service vouch for the player; nobody is signed in where it does not.</summary>
    private IEnumerator AskForTicket(Action<string?> onAnswer)
    {
        var ticket = firebaseAuth.GetTokenAsync();
        // When the game ends, no frame comes any more in which this could go on.
        if (!ticket.IsCompleted)
            yield return Wait.For(ticket);
        onAnswer(ticket.Result);
    }

    private void Connect(string? ticket, Action<CConnectHitResponse> pCallback, Action<EErrorState> pOnError)
    {
        // pOnError is not called here; the retry carries both callbacks into a new ConnectHit,
        // which asks for a fresh ticket.
        if (string.IsNullOrEmpty(ticket))
        {
            errorMessageManager.ShowErrorState(EErrorState.ClientOffline, () => ConnectHit(pCallback, pOnError));
            return;
        }
        LastUsedToken = ticket;
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.AuthTokenGot);

        var config = CConfigServer.Instance!;
        var connectionData = config.ConnectionData.GetTransportData();
        connectionData.InstallerName = Device.Installer;
        // Deletes at most once in a run of the game. The connection then begins anew from the
        // ticket, finds playerDeleted set and goes past this block.
        if (config.deletePlayer && !playerDeleted)
        {
            DeletePlayer(ticket, firebaseAuth.IsAnonymous, Device.Id, connectionData.OverrideUid, _ => ConnectHit(pCallback, pOnError));
            return;
        }

        // Whole seconds, rounded down: an offset of 5 hours 30 minutes gives 19800. It replaces
        // the value that GetTransportData took from the configuration.
        connectionData.ClientTimeZoneOffset = (long)Math.Floor(Device.UtcOffset.TotalSeconds);
        var request = new CConnectHitRequest(ticket, firebaseAuth.IsAnonymous, Device.Id, connectionData);
        // pOnError is passed twice, so the caller hears of a failed request and of a failed set-up
        // in the same way.
        AddHitBase<CConnectHitRequest, CConnectHitResponse>(request, reply => OnConnected(reply, pCallback, pOnError), pOnError, null, false);
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.ConnectHitSent);
    }

    private void OnConnected(CConnectHitResponse reply, Action<CConnectHitResponse> callback, Action<EErrorState> onError)
    {
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.ConnectHitResponded);
        analytics.SetUserId(reply.Player.PublicUid);
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.AnalyticsPlayerPublicIdSet);
        // Only the set-up is guarded. The callback stays outside, so that a fault in the caller's
        // own code is not reported as InternalHitError after a good connection.
        try
        {
            SetUpSession(reply);
        }
        catch (Exception fault)
        {
            CDebug.LogError(fault);
            onError(EErrorState.InternalHitError);
            return;
        }
        callback(reply);
    }

    private void SetUpSession(CConnectHitResponse reply)
    {
        // The clock comes first, so that the later steps and the listeners of OnUserInfoReceived
        // read the server's time. A step that throws leaves out all that follow it.
        ServerTime.OnTimestampReceived(reply.Player.ServerTime);
        ServerTime.DayRefreshTime = reply.Player.RefreshDayTime;
        if (reply.Player.IsTestPlayer)
            analytics.MarkPlayerAsTester();
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.TimeSet);
        appsFlyer.Init(reply.Player.PublicUid);
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.AppsFlyerPlayerPublicIdSet);
        adsManager.InitializeAdProviders(reply.Player.PublicUid, adProvider);
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.AdManagerProvidersInited);
        purchasing.Initialize();
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.PurchasingInited);
        CTime.SetTimeOffsetInSecs(reply.DebugTimeOffset);
        // Comes after the clock, advertising, purchasing and the debug offset, because listeners
        // may rely on them.
        OnUserInfoReceived.Invoke(reply.Player);
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.ConnectHitProcessed);
    }
}
