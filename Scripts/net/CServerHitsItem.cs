using ServerData;

namespace Client;

/// <summary>A request that is about to be sent. Its callbacks run on the main thread, in the order in which they were added.</summary>
public sealed class CServerHitsItem<TRequest, TResponse>(CServerHits serverHits) where TRequest : CHitRequestBase where TResponse : CHitResponseBase
{
    private CServerWaitingScreenToken? serverWaitingScreenToken;
    private Action<EErrorState>? onError;
    private Action<TResponse>? onSuccess;
    private TRequest hit = null!;
    private bool delayedWaitingScreen;

    public CServerHitsItem<TRequest, TResponse> SuccessCallback(Action<TResponse> callback)
    {
        onSuccess += callback;
        return this;
    }

    /// <summary>Takes the place of the error dialog.</summary>
    public CServerHitsItem<TRequest, TResponse> ErrorCallback(Action<EErrorState> callback)
    {
        onError += callback;
        return this;
    }

    /// <summary>Call it once.</summary>
    public void Go() => serverHits.AddHitBase(hit, onSuccess, onError, serverWaitingScreenToken, delayedWaitingScreen);

    internal CServerHitsItem<TRequest, TResponse> SetHit(TRequest request, CServerWaitingScreenToken? token, bool isDelayed)
    {
        (hit, serverWaitingScreenToken, delayedWaitingScreen) = (request, token, isDelayed);
        return this;
    }
}
