using Engine;

namespace Client;

public sealed partial class CServerClient
{
    /// <summary>
    /// Decides when the waiting screen covers the game: while the player waits for an answer in front of it, and while many requests
    /// wait. Any thread may say who waits; the screen follows on the main thread.
    /// </summary>
    private sealed class CCover(CServerWaitingScreen screen)
    {
        private const int MaxHitInQueueWithoutWaitingScreen = 4;
        private const float SecondsDurationForWaitingScreen = 2;

        private readonly Lock waitingLock = new();
        private readonly HashSet<CQueuedRequest> waiting = [];
        private readonly CServerWaitingScreenToken token = new();
        private bool isCrowded, isShown;

        /// <summary>The player waits for the request from now on, if anybody does.</summary>
        public void Want(CQueuedRequest request)
        {
            if (request.ServerWaitingScreenToken == null)
                return;

            lock (waitingLock)
                waiting.Add(request);
        }

        /// <summary>Nobody waits any more for the request, nor for those that it carries.</summary>
        public void Release(CQueuedRequest? request)
        {
            lock (waitingLock)
            {
                for (var one = request; one != null; one = one.Merged)
                    waiting.Remove(one);
            }
        }

        /// <summary>Once a frame.</summary>
        /// <param name="countInQueue">Behind the request that is on its way; 0 when none is.</param>
        public void Update(int countInQueue)
        {
            lock (waitingLock)
            {
                isCrowded = countInQueue > MaxHitInQueueWithoutWaitingScreen || (isCrowded && waiting.Count > 0);
                var isNeeded = isCrowded;
                foreach (var request in waiting)
                {
                    isNeeded |= !request.DelayedWaitingScreen || request.SecondsWaited >= SecondsDurationForWaitingScreen;
                    request.SecondsWaited += Time.UnscaledDelta;
                }
                Show(isNeeded);
            }
        }

        private void Show(bool isNeeded)
        {
            if (isShown == isNeeded)
                return;

            isShown = isNeeded;
            if (isNeeded)
                screen.Show(token);
            else
                screen.Hide(token);
        }
    }
}
