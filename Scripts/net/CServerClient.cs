using System.Collections;
using System.Diagnostics;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// Sends the game's requests one after the other and brings every answer to the main thread. Some kinds of requests wait a
/// moment for others of their kind, and then travel as one.
/// </summary>
public sealed partial class CServerClient
{
    private readonly CConfigServer config;
    private readonly CServerHits serverHits;
    private readonly CErrorMessageManager errorMessageManager;
    private readonly CAnalytics analytics;
    private readonly IRealtimeDatabase database;
    private readonly CClientSocket clientSocket;
    private readonly CCover cover;

    /// <summary>Guards what follows: the worker that brings an answer also sends the next request.</summary>
    private readonly Lock completeHitLock = new();

    private readonly CRequestQueue requestsQueue = new();

    /// <summary>A queue of its own: when the game ends, answers are still heard, and no frame comes any more.</summary>
    private List<Action> actionsOnMainThread = [];
    private List<Action> runningActions = [];
    private CMultiHit? activeMultiHit;
    private CQueuedRequest? currentRequest;

    public CServerClient(
        CConfigServer config, ICrypt crypt, CServerHits serverHits, CServerWaitingScreen serverWaitingScreen,
        CErrorMessageManager errorMessageManager, CAnalytics analytics, IRealtimeDatabase database)
    {
        this.config = config;
        this.serverHits = serverHits;
        this.errorMessageManager = errorMessageManager;
        this.analytics = analytics;
        this.database = database;
        BuildSettings = new CBuildSettings(config.DoCrypt, config.serverType != EServerType.Master, config.serverType, config.localServer);
        clientSocket = new CClientSocket(BuildSettings, 1, crypt, GetTimeoutTime());
        cover = new CCover(serverWaitingScreen);
    }

    public CBuildSettings BuildSettings { get; }

    /// <summary>When the last answer came.</summary>
    public DateTime LastCommunicationTime { get; private set; }

    /// <summary>Requests that are on their way: one or none.</summary>
    public int ProcessingHits
    {
        get
        {
            lock (completeHitLock)
                return currentRequest == null ? 0 : 1;
        }
    }

    /// <summary>Requests that wait for their turn.</summary>
    public int QueueSize
    {
        get
        {
            lock (completeHitLock)
                return requestsQueue.Count;
        }
    }

    /// <summary>The callbacks run on the main thread. Of requests that travel as one, only the last one's do.</summary>
    public void AddHit<TRequest, TResponse>(
        TRequest pData, Action<EErrorState>? pOnFail, Action<TResponse>? pOnSuccess, CServerWaitingScreenToken? serverWaitingScreenToken, bool delayedWaitingScreen)
        where TRequest : CHitRequestBase where TResponse : CHitResponseBase
    {
        var request = new CQueuedRequest<TResponse>(pData, pOnFail, pOnSuccess, serverWaitingScreenToken, delayedWaitingScreen);
        lock (completeHitLock)
        {
            cover.Want(request);
            if (activeMultiHit?.Request.Data is TRequest and IMultiHit<TRequest> pending)
            {
                pending.MergeHits(pData);
                request.TakePlaceOf(activeMultiHit.Request);
                activeMultiHit = activeMultiHit with { Request = request };
                return;
            }

            ExecuteMultiHit();
            if (pData is IMultiHit multiHit)
            {
                activeMultiHit = new CMultiHit(request, Time.UnscaledNow + multiHit.MultiHitDelay);
                return;
            }

            requestsQueue.Add(request);
            TryProcessNextHit();
        }
        RefreshCover();     // before the next click
    }

    /// <summary>Sends at once what waits for more of its kind.</summary>
    public void ExecuteMultiHit()
    {
        lock (completeHitLock)
        {
            if (activeMultiHit == null)
                return;

            requestsQueue.Add(activeMultiHit.Request);
            activeMultiHit = null;
            TryProcessNextHit();
        }
    }

    /// <summary>Whether a request of one of these classes waits. The one that is on its way does not count.</summary>
    public bool IsAnyHitProcessing(params Type[] kinds)
    {
        lock (completeHitLock)
            return kinds.Any(kind => requestsQueue.IsHitInQueue(kind) || activeMultiHit?.Request.Data.GetType() == kind);
    }

    /// <summary>For a single read or write, in seconds.</summary>
    public int GetTimeoutTime() => config.overrideTimeoutTimeInSecs > 0 && BuildSettings.ServerType == EServerType.Develop
        ? config.overrideTimeoutTimeInSecs
        : ServerData.CSettings.TIMEOUT_TIME_IN_SEC;

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        lock (completeHitLock)
            (actionsOnMainThread, runningActions) = (runningActions, actionsOnMainThread);

        foreach (var action in runningActions)
        {
            try
            {
                action();
            }
            catch (Exception fault)
            {
                CDebug.LogError(fault);
            }
        }
        runningActions.Clear();
        RefreshCover();

        if (activeMultiHit?.TimeToSend <= Time.UnscaledNow)
            ExecuteMultiHit();
    }

    /// <summary>Forgets everything. What is on its way still reaches the server, but nobody is told of the answer.</summary>
    public void Reset()
    {
        lock (completeHitLock)
        {
            actionsOnMainThread.Clear();
            clientSocket.KillCurrentTask();
            requestsQueue.Drop(_ => true).ForEach(cover.Release);
            cover.Release(activeMultiHit?.Request);
            cover.Release(currentRequest);
            (activeMultiHit, currentRequest) = (null, null);
        }
        RefreshCover();
    }

    private void TryProcessNextHit()
    {
        if (currentRequest != null || requestsQueue.GetNext() is not { } request)
            return;

        currentRequest = request;
        cover.Want(request);        // once more, if the queue has stood still meanwhile
        var start = Stopwatch.GetTimestamp();
        clientSocket.SendData(new COutgoingPacket(request.Data, reply => OnReply(request, reply, start), error => OnFailure(request, error, start)));
    }

    /// <summary>On a worker thread, which also sends the next request.</summary>
    private void OnReply(CQueuedRequest request, CHitBase hit, long start)
    {
        var reply = hit as CHitResponseBase ?? new CHitResponseBase(EErrorState.InternalHitError);
        lock (completeHitLock)
        {
            if (!TryFinish(request, start))
                return;

            LastCommunicationTime = UtcClock.Now;
            TakeToken(reply);

            // What waits builds upon what has failed, or upon a player who is gone. Only a new connection does not.
            List<CQueuedRequest> dropped = reply is { Error: not EErrorState.Ok } or CDeletePlayerHitResponse
                ? requestsQueue.Drop(waiting => waiting.Data is CHitRequestTokenBased)
                : [];
            Post(() => HandleReply(request, reply, dropped));
            TryProcessNextHit();
        }
    }

    /// <summary>On a worker thread. The other requests wait until another one joins them.</summary>
    private void OnFailure(CQueuedRequest request, EErrorState error, long start)
    {
        lock (completeHitLock)
        {
            if (TryFinish(request, start))
                Post(() => HandleFailure(request, error));
        }
    }

    /// <returns>False for a request that was forgotten meanwhile.</returns>
    private bool TryFinish(CQueuedRequest request, long start)
    {
        if (currentRequest != request)
            return false;

        currentRequest = null;
        var milliseconds = (int)Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Post(() => analytics.ServerHitLatency(request.Data.HitId, milliseconds));
        return true;
    }

    /// <summary>The server forgets the last token when it gives a new one, and the next request must not go out with that.</summary>
    private static void TakeToken(CHitResponseBase reply)
    {
        switch (reply)
        {
            case CConnectHitResponse { Error: EErrorState.Ok } connected:
                CBaseRequestData.Token = connected.CommunicationToken;
                break;
            case CRefreshTokenResponse { Error: EErrorState.Ok } refreshed:
                CBaseRequestData.Token = refreshed.CommunicationToken;
                break;
        }
    }

    private void HandleReply(CQueuedRequest request, CHitResponseBase reply, List<CQueuedRequest> dropped)
    {
        cover.Release(request);
        dropped.ForEach(cover.Release);
        switch (reply)
        {
            case { Error: not EErrorState.Ok }:
                TryPreprocessError(reply.Error, request.OnFail);
                break;
            case CHitBadGameVersionResponse:
                errorMessageManager.ShowBadGameVersionDialog();
                break;
            case CBanResponse:
                errorMessageManager.ShowBanDialog();
                break;
            default:
                request.OnCommunicationSuccess(reply);
                break;
        }
    }

    private void HandleFailure(CQueuedRequest request, EErrorState error)
    {
        cover.Release(request);
        lock (completeHitLock)
        {
            // Whoever still waits would else do so in front of a covered screen, with nobody who could go on.
            if (currentRequest == null)
            {
                foreach (var waiting in requestsQueue.Requests)
                    cover.Release(waiting);
            }
        }

        if (error == EErrorState.ConnectionRejected)
            serverHits.Run(ExplainRejection(request));
        else
            TryPreprocessError(error, request.OnFail);
    }

    /// <summary>The server's operators may have said that it rests.</summary>
    private IEnumerator ExplainRejection(CQueuedRequest request)
    {
        var status = CVornServer.GetServerStatus(database);
        yield return Wait.For(status);
        TryPreprocessError(status.Result switch
        {
            CVornServer.EServerStatusResponse.ServerOk => EErrorState.ConnectionRejected,
            CVornServer.EServerStatusResponse.ServerOffline => EErrorState.PlannedMaintenance,
            _ => EErrorState.ClientOffline,
        }, request.OnFail);
    }

    private void TryPreprocessError(EErrorState state, Action<EErrorState>? failAction)
    {
        if (failAction != null)
            failAction(state);
        else
            errorMessageManager.ShowErrorState(state);
    }

    private void RefreshCover()
    {
        lock (completeHitLock)
            cover.Update(currentRequest == null ? 0 : requestsQueue.Count);
    }

    private void Post(Action action)
    {
        lock (completeHitLock)
            actionsOnMainThread.Add(action);
    }
}
