using System.Threading.Channels;
using ServerData;
using VornEngine;

namespace Server;

/// <summary>
/// Handles all requests one after the other on a thread of its own, because the tables of the rules belong to one thread. What
/// has come in meanwhile is stored together, and only then answered: nobody is told of something that could still be lost.
/// </summary>
internal sealed class GameThread : IDisposable
{
    private const int MaxRequestsStoredTogether = 100;

    private readonly Channel<Visit> visits = Channel.CreateUnbounded<Visit>(new UnboundedChannelOptions { SingleReader = true });
    private readonly PlayerStore store;
    private readonly Handlers handlers;
    private readonly Thread thread;

    public GameThread(ServerOptions options, CSignInTickets tickets)
    {
        store = new PlayerStore(Path.Combine(options.Folder, "Players.db"));
        handlers = new Handlers(options, new Accounts(options, store, tickets));
        thread = new Thread(Run) { Name = "Game server", IsBackground = true };
        thread.Start();
    }

    public Task<CHitResponseBase> Handle(CHitRequestBase request)
    {
        var visit = new Visit(request);
        return visits.Writer.TryWrite(visit)
            ? visit.Answer.Task
            : Task.FromResult(request.Fail(EErrorState.PlannedMaintenance));
    }

    public void Dispose()
    {
        visits.Writer.TryComplete();
        thread.Join();
        store.Dispose();
    }

    private void Run()
    {
        CHitSerializer.Prepare();
        var waiting = new List<Visit>();
        while (visits.Reader.WaitToReadAsync().AsTask().Result)
        {
            waiting.Clear();
            while (waiting.Count < MaxRequestsStoredTogether && visits.Reader.TryRead(out var visit))
                waiting.Add(visit);

            foreach (var (answered, response) in waiting.Zip(AnswerAndStore(waiting)))
                answered.Answer.SetResult(response);
        }
    }

    private List<CHitResponseBase> AnswerAndStore(List<Visit> waiting)
    {
        try
        {
            using var transaction = store.Begin();
            var responses = waiting.ConvertAll(visit => handlers.Answer(visit.Request));
            transaction.Commit();
            return responses;
        }
        catch (Exception fault)
        {
            CDebug.LogError(fault);
            return waiting.ConvertAll(visit => visit.Request.Fail(EErrorState.InternalServerError));
        }
    }

    private sealed record Visit(CHitRequestBase Request)
    {
        public TaskCompletionSource<CHitResponseBase> Answer { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);
    }
}
