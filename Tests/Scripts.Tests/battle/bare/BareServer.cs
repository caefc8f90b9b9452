using Client;
using ServerData;

namespace Scripts.Tests;

/// <summary>Keeps what the game sends. Nobody answers unless the test does.</summary>
internal sealed class BareServer : CServerHits
{
    private readonly List<(CHitRequestBase Request, Action<CHitResponseBase> Answer)> open = [];

    public IEnumerable<CHitRequestBase> Requests => open.Select(entry => entry.Request);

    public override void AddHitBase<TRequest, TResponse>(
        TRequest request, Action<TResponse>? pResult, Action<EErrorState>? pOnError, CServerWaitingScreenToken? pWaitingScreenToken, bool delayedWaitingScreen) =>
        open.Add((request, response => pResult?.Invoke((TResponse)response)));

    /// <summary>The game may have gone on without an answer.</summary>
    public void Forget() => open.Clear();

    /// <summary>Answers the oldest request of a kind.</summary>
    public TRequest Answer<TRequest>(CHitResponseBase response) where TRequest : CHitRequestBase
    {
        var (request, answer) = open.Find(entry => entry.Request is TRequest);
        open.RemoveAll(entry => entry.Request == request);
        answer(response);
        return (TRequest)request;
    }
}
