namespace Client;

public sealed partial class CServerClient
{
    /// <summary>The requests that wait for their turn.</summary>
    public sealed class CRequestQueue
    {
        private readonly List<CQueuedRequest> requests = [];

        /// <summary>How many at the front go before all others.</summary>
        private int priorityHits;

        public int Count => requests.Count;
        public IReadOnlyList<CQueuedRequest> Requests => requests;

        public void Add(CQueuedRequest request) => requests.Add(request);

        /// <summary>It goes before all others, behind those that were added like this earlier.</summary>
        public void AddPriority(CQueuedRequest request) => requests.Insert(priorityHits++, request);

        public CQueuedRequest? GetNext()
        {
            var next = requests.FirstOrDefault();
            if (next != null)
                requests.RemoveAt(0);
            priorityHits = Math.Max(0, priorityHits - 1);
            return next;
        }

        /// <returns>What was dropped.</returns>
        public List<CQueuedRequest> Drop(Predicate<CQueuedRequest> which)
        {
            var dropped = requests.FindAll(which);
            priorityHits -= requests.Take(priorityHits).Count(request => which(request));
            requests.RemoveAll(which);
            return dropped;
        }

        public bool IsHitInQueue(Type kind) => requests.Exists(request => request.Data.GetType() == kind);
    }
}
