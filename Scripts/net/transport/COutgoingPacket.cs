using ServerData;

namespace Client;

/// <summary>A request to send. On a worker thread one of the callbacks tells how it went, unless somebody has cancelled that.</summary>
public sealed class COutgoingPacket(CHitBase pHit, Action<CHitBase>? pOnComplete, Action<EErrorState>? pOnError)
{
    private Action<CHitBase>? onComplete = pOnComplete;
    private Action<EErrorState>? onError = pOnError;

    public CHitBase Hit { get; } = pHit;

    public void RaiseOnComplete(CHitBase reply)
    {
        var callback = onComplete;
        Cancel();
        callback?.Invoke(reply);
    }

    public void RaiseOnError(EErrorState error)
    {
        var callback = onError;
        Cancel();
        callback?.Invoke(error);
    }

    /// <summary>The request still reaches the server, but nobody is told of the answer.</summary>
    public void Cancel() => (onComplete, onError) = (null, null);
}
