using System.Threading.Channels;
using ServerData;
using VornEngine;

namespace Server;

/// <summary>
/// Handles all requests one after the other on a thread of its own, so that each finds the players as the last one left them. What
/// has come in meanwhile is stored together, and only then answered: nobody is told of something that could still be lost.
/// </summary>
internal sealed class GameThread : IDisposable
{
    private const int MaxRequestsStoredTogether = 100;

    private readonly Channel<IVisit> visits = Channel.CreateUnbounded<IVisit>(new UnboundedChannelOptions { SingleReader = true });
    private readonly PlayerStore store;
    private readonly Accounts accounts;
    private readonly Handlers handlers;
    private readonly Thread thread;

    public GameThread(ServerOptions options, CSignInTickets tickets)
    {
        store = new PlayerStore(PlayerStore.PathIn(options.Folder));
        accounts = new Accounts(options, store, tickets);
        handlers = new Handlers(options, accounts);
        thread = new Thread(Run) { Name = "Game server", IsBackground = true };
        thread.Start();
    }

    public Task<CHitResponseBase> Handle(CHitRequestBase request) =>
        Enter(new Visit<CHitResponseBase>(() => handlers.Answer(request), request.Fail));

    /// <summary>For what does not come as a request. The answer is the default when nothing could be stored.</summary>
    public Task<T?> Handle<T>(Func<Accounts, T?> work) => Enter(new Visit<T?>(() => work(accounts), _ => default));

    public void Dispose()
    {
        visits.Writer.TryComplete();
        thread.Join();
        store.Dispose();
    }

    private Task<T> Enter<T>(Visit<T> visit)
    {
        if (!visits.Writer.TryWrite(visit))
        {
            visit.Fail(EErrorState.PlannedMaintenance);
            visit.Leave();
        }
        return visit.Answer;
    }

    private void Run()
    {
        CHitSerializer.Prepare();
        Rehearse();
        var waiting = new List<IVisit>();
        while (visits.Reader.WaitToReadAsync().AsTask().Result)
        {
            waiting.Clear();
            while (waiting.Count < MaxRequestsStoredTogether && visits.Reader.TryRead(out var visit))
                waiting.Add(visit);

            AnswerAndStore(waiting);
            foreach (var visit in waiting)
                visit.Leave();
        }
    }

    /// <summary>
    /// Reads the tables and lets .NET compile what every player needs. The game is still busy with itself then; later it would wait
    /// 0.2 s for its first answer.
    /// </summary>
    private void Rehearse()
    {
        var nobody = accounts.Create(userId: "");
        nobody.TryBeginDay();
        _ = nobody.ToRecord();
        _ = PlayerJson.Read(PlayerJson.Write(nobody));
    }

    private void AnswerAndStore(List<IVisit> waiting)
    {
        try
        {
            using var transaction = store.Begin();
            foreach (var visit in waiting)
                visit.Work();
            transaction.Commit();
        }
        catch (Exception fault)
        {
            CDebug.LogError(fault);
            foreach (var visit in waiting)
                visit.Fail(EErrorState.InternalServerError);
        }
    }

    private interface IVisit
    {
        void Work();

        void Fail(EErrorState error);

        /// <summary>Tells the answer, whatever it is by now.</summary>
        void Leave();
    }

    private sealed class Visit<T>(Func<T> work, Func<EErrorState, T> fail) : IVisit
    {
        private readonly TaskCompletionSource<T> told = new(TaskCreationOptions.RunContinuationsAsynchronously);
        private T answer = default!;

        public Task<T> Answer => told.Task;

        public void Work() => answer = work();

        public void Fail(EErrorState error) => answer = fail(error);

        public void Leave() => told.SetResult(answer);
    }
}
