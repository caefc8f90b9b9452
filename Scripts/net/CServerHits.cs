using Engine;
using ServerData;

namespace Client;

/// <summary>The way to the server for every part of the game.</summary>
/// <example><code>
/// serverHits.Hit&lt;CHeroUpgradeHitRequest, CHeroUpgradeHitResponse&gt;(request)
///     .SuccessCallback(ShowHero)
///     .Go();
/// </code></example>
public class CServerHits : Component
{
    /// <param name="serverWaitingScreenToken">Blocks the screen until the answer is there; none lets the player go on.</param>
    /// <param name="delayedWaitingScreen">Blocks it only if the answer takes long.</param>
    public CServerHitsItem<TRequest, TResponse> Hit<TRequest, TResponse>(
        TRequest request, CServerWaitingScreenToken? serverWaitingScreenToken = null, bool delayedWaitingScreen = false)
        where TRequest : CHitRequestBase where TResponse : CHitResponseBase =>
        new CServerHitsItem<TRequest, TResponse>(this).SetHit(request, serverWaitingScreenToken, delayedWaitingScreen);

    /// <summary>Sends a request. Tests that need no server answer it here.</summary>
    public virtual void AddHitBase<TRequest, TResponse>(
        TRequest request, Action<TResponse>? pResult, Action<EErrorState>? pOnError,
        CServerWaitingScreenToken? pWaitingScreenToken, bool delayedWaitingScreen)
        where TRequest : CHitRequestBase where TResponse : CHitResponseBase =>
        throw new InvalidOperationException("There is no connection yet.");

    /// <summary>Sends at once what waits for more requests of its kind.</summary>
    public virtual void TryExecuteMultiHit()
    {
    }
}
