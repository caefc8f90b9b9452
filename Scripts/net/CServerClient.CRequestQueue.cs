namespace Client;

public sealed partial class CServerClient
{
    /// <summary>The requests that wait for their turn. While they are many, the player waits, too.</summary>
    /// <param name="coverScreen">Called when the queue begins or ends to want the screen covered.</param>
    public sealed class CRequestQueue(Action<bool> coverScreen)
    {
        private const int MaxHitInQueueWithoutWaitingScreen = 4;

        private readonly List<CQueuedRequest> requests = [];

        /// <summary>How many at the front go before all others.</summary>
        private int priorityHits;

        private bool showWaitingScreen;

        public int Count => requests.Count;

        public void Add(CQueuedRequest request)
        {
            requests.Add(request);
            RefreshWaitingScreen(false);
        }

        /// <summary>It goes before all others, behind those that were added like this earlier.</summary>
        public void AddPriority(CQueuedRequest request)
        {
            requests.Insert(priorityHits++, request);
            RefreshWaitingScreen(false);
        }

        public CQueuedRequest? GetNext()
        {
            var next = requests.FirstOrDefault();
            if (next != null)
                requests.RemoveAt(0);
            priorityHits = Math.Max(0, priorityHits - 1);
            RefreshWaitingScreen(next?.ServerWaitingScreenToken != null);
            return next;
        }

        /// <returns>What was dropped.</returns>
        public List<CQueuedRequest> Drop(Predicate<CQueuedRequest> which)
        {
            var dropped = requests.FindAll(which);
            priorityHits -= requests.Take(priorityHits).Count(request => which(request));
            requests.RemoveAll(which);
            RefreshWaitingScreen(false);
            return dropped;
        }

        /// <summary>Nothing goes on until the next request is added, so the queue does not want the screen covered meanwhile.</summary>
        /// <returns>All that waits.</returns>
        public List<CQueuedRequest> Pause()
        {
            if (showWaitingScreen)
                coverScreen(showWaitingScreen = false);
            return requests;
        }

        public bool IsHitInQueue(Type kind) => requests.Exists(request => request.Data.GetType() == kind);

        /// <param name="currentIsWaiting">The player waits for the request that is on its way.</param>
        private void RefreshWaitingScreen(bool currentIsWaiting)
        {
            var isNeeded = requests.Count > MaxHitInQueueWithoutWaitingScreen
                || (showWaitingScreen && (currentIsWaiting || requests.Exists(request => request.ServerWaitingScreenToken != null)));
            if (isNeeded == showWaitingScreen)
                return;

            showWaitingScreen = isNeeded;
            coverScreen(isNeeded);
        }
    }
}
