using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The way to the server for every part of the game.</summary>
/// <example><code>
/// serverHits.Hit&lt;CHeroUpgradeHitRequest, CHeroUpgradeHitResponse&gt;(request)
///     .SuccessCallback(ShowHero)
///     .Go();
/// </code></example>
public partial class CServerHits : Component
{
    /// <summary>After it the game asks for a new token before anything else.</summary>
    private static readonly TimeSpan LongestSilence = TimeSpan.FromMinutes(19);

    /// <summary>The local server may have to wait for a disk that wakes up, or for a program that looks through its file.</summary>
    private static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(10);

    /// <summary>Raised with the player's state after every connection.</summary>
    public readonly CEvent<CPlayerTransportData> OnUserInfoReceived = new();

    private CFirebaseAuth firebaseAuth = null!;
    private CServerWaitingScreen serverWaitingScreen = null!;
    private CErrorMessageManager errorMessageManager = null!;
    private CAnalytics analytics = null!;
    private CQrFirebaseCrashlytics firebaseCrashlytics = null!;
    private CQrAppsFlyer appsFlyer = null!;
    private CQrAdsManager adsManager = null!;
    private CQrIronSourceAdsBehaviour adProvider = null!;
    private CQrPurchasing purchasing = null!;
    private CSaveController saveController = null!;
    private CCipherKeyMaterial keys = null!;
    private IRealtimeDatabase database = null!;
    private CServerErrorProvider? errorProvider;

    /// <summary>When the last request that has an answer was made; null until the first answer.</summary>
    private DateTime? lastCommunicationTime;

    /// <summary>The newest request that waits for a new token. Until it has set out, later ones wait as well, so that none overtakes it.</summary>
    private CHitRequestBase? waitingForToken;

    public CServerTime ServerTime { get; private set; } = null!;
    public CPlayTimeCounter PlayTimeCounter { get; private set; } = null!;

    /// <summary>Null before <see cref="Init"/> and while the game ends.</summary>
    public CServerClient? ServerClient { get; private set; }

    /// <summary>The server knows the player.</summary>
    public bool IsConnected => !string.IsNullOrEmpty(CBaseRequestData.Token);

    public bool IsAnyHitProcessing => ProcessingHits > 0;
    public int ProcessingHits => ServerClient?.ProcessingHits ?? 0;
    public int HitsInQueue => ServerClient?.QueueSize ?? 0;

    /// <summary>Makes ready to send. False when it was so already.</summary>
    public bool Init()
    {
        if (ServerClient != null)
            return false;

        ServerTime.Init();
        errorProvider = new CServerErrorProvider();
        CBaseRequestData.Version = CConfigVersion.Instance!.Version;
        CBaseRequestData.TimeProvider = ServerTime;
        CBaseRequestData.ErrorProvider = errorProvider;

        var crypt = new CClientCrypt(keys.R1, keys.R2, keys.R3, keys.R4);
        ServerClient = new CServerClient(CConfigServer.Instance!, crypt, this, serverWaitingScreen, errorMessageManager, analytics, database);
        return true;
    }

    /// <param name="serverWaitingScreenToken">Covers the screen until the answer is there; none lets the player go on.</param>
    /// <param name="delayedWaitingScreen">Covers it only if the answer takes long.</param>
    public CServerHitsItem<TRequest, TResponse> Hit<TRequest, TResponse>(
        TRequest request, CServerWaitingScreenToken? serverWaitingScreenToken = null, bool delayedWaitingScreen = false)
        where TRequest : CHitRequestBase, IAnsweredBy<TResponse> where TResponse : CHitResponseBase =>
        new CServerHitsItem<TRequest, TResponse>(this).SetHit(request, serverWaitingScreenToken, delayedWaitingScreen);

    /// <summary>Sends a request, after a refresh of the token if that is out of date. Tests that need no server answer here.</summary>
    public virtual void AddHitBase<TRequest, TResponse>(
        TRequest request, Action<TResponse>? pResult, Action<EErrorState>? pOnError,
        CServerWaitingScreenToken? pWaitingScreenToken, bool delayedWaitingScreen)
        where TRequest : CHitRequestBase where TResponse : CHitResponseBase
    {
        firebaseCrashlytics.Log($"Send hit - {request.GetType().Name}");
        var time = UtcClock.Now;
        if (request is CHitRequestTokenBased && (waitingForToken != null || lastCommunicationTime + LongestSilence < time))
        {
            waitingForToken = request;
            RefreshCommunicationTokenHit(SetOut, pWaitingScreenToken, delayedWaitingScreen);
        }
        else
        {
            Send();
        }

        void SetOut()
        {
            if (waitingForToken == request)
                waitingForToken = null;
            Send();
        }

        void Send() => ServerClient?.AddHit<TRequest, TResponse>(request, pOnError, Receive, pWaitingScreenToken, delayedWaitingScreen);

        void Receive(TResponse response)
        {
            lastCommunicationTime = time;
            pResult?.Invoke(response);
        }
    }

    /// <summary>Sends at once what waits for more requests of its kind.</summary>
    public void TryExecuteMultiHit() => ServerClient?.ExecuteMultiHit();

    protected override void OnUpdate() => ServerClient?.Update();

    protected override void OnPause(bool isPaused)
    {
        if (isPaused)
            TryExecuteMultiHit();
    }

    /// <summary>What the player did last still reaches the server: no pause comes before the end.</summary>
    protected override void OnQuit()
    {
        if (ServerClient != null && IsConnected && PlayTimeCounter.IsInited)
            PlayTimeCounter.SendPlayTimeToServer();
        SpinWait.SpinUntil(() =>
        {
            // The answer may be a new token, with which the player's last requests can go at last.
            var wasAnyHitProcessing = IsAnyHitProcessing;
            ServerClient?.Update();
            TryExecuteMultiHit();
            return !wasAnyHitProcessing && !IsAnyHitProcessing;
        }, LongestFarewell);
        ServerClient?.Reset();
        ServerClient = null;
    }

    protected override void OnDestroy()
    {
        OnUserInfoReceived.RemoveAllListeners();
        errorProvider?.Dispose();
    }

    private void Ctor(
        CFirebaseAuth firebaseAuth, CServerTime serverTime, CServerWaitingScreen serverWaitingScreen, CErrorMessageManager errorMessageManager,
        CAnalytics analytics, CQrFirebaseCrashlytics firebaseCrashlytics, CQrAppsFlyer appsFlyer, CQrAdsManager adsManager,
        CQrIronSourceAdsBehaviour adProvider, CQrPurchasing purchasing, CSaveController saveController, CPlayTimeCounter playTimeCounter,
        CCipherKeyMaterial keys, IRealtimeDatabase database)
    {
        this.firebaseAuth = firebaseAuth;
        this.serverWaitingScreen = serverWaitingScreen;
        this.errorMessageManager = errorMessageManager;
        this.analytics = analytics;
        this.firebaseCrashlytics = firebaseCrashlytics;
        this.appsFlyer = appsFlyer;
        this.adsManager = adsManager;
        this.adProvider = adProvider;
        this.purchasing = purchasing;
        this.saveController = saveController;
        this.keys = keys;
        this.database = database;
        ServerTime = serverTime;
        PlayTimeCounter = playTimeCounter;
    }
}
