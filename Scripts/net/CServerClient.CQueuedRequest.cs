using ServerData;
using VornEngine;

namespace Client;

public sealed partial class CServerClient
{
    /// <summary>A request before its answer, with those who want to know how it went.</summary>
    public abstract class CQueuedRequest(
        CHitRequestBase data, Action<EErrorState>? onFail, CServerWaitingScreenToken? serverWaitingScreenToken, bool delayedWaitingScreen)
    {
        public CHitRequestBase Data { get; private set; } = data;
        public Action<EErrorState>? OnFail => onFail;

        /// <summary>Null when nobody waits for it in front of a covered screen.</summary>
        public CServerWaitingScreenToken? ServerWaitingScreenToken => serverWaitingScreenToken;

        /// <summary>The screen stays open for a moment, because the answer may be quick.</summary>
        public bool DelayedWaitingScreen => delayedWaitingScreen;

        /// <summary>How long the player has waited for it.</summary>
        public float SecondsWaited { get; set; }

        /// <summary>The request before it whose records it carries, too.</summary>
        public CQueuedRequest? Merged { get; private set; }

        /// <summary>Goes in place of a request of the same kind, which has taken over what this one reports.</summary>
        public void TakePlaceOf(CQueuedRequest other) => (Merged, Data) = (other, other.Data);

        public abstract void OnCommunicationSuccess(CHitResponseBase responseHit);
    }

    public sealed class CQueuedRequest<TResponse>(
        CHitRequestBase data, Action<EErrorState>? onFail, Action<TResponse>? onSuccess, CServerWaitingScreenToken? serverWaitingScreenToken, bool delayedWaitingScreen)
        : CQueuedRequest(data, onFail, serverWaitingScreenToken, delayedWaitingScreen) where TResponse : CHitResponseBase
    {
        public override void OnCommunicationSuccess(CHitResponseBase responseHit)
        {
            if (responseHit is TResponse response)
            {
                onSuccess?.Invoke(response);
                return;
            }

            CDebug.LogError($"Unable to cast {responseHit} to {typeof(TResponse)}");
            OnFail?.Invoke(EErrorState.InternalHitError);
        }
    }

    /// <summary>A request that waits for more of its kind.</summary>
    /// <param name="TimeToSend">On the clock that no game speed changes.</param>
    private sealed record CMultiHit(CQueuedRequest Request, float TimeToSend);
}
