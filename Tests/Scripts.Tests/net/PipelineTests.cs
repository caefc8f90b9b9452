/*
 * Drives the request pipeline through a running game and a server that can be slowed, made to
 * refuse, stopped and started again. Send and Claim put requests of two kinds into Go, whose
 * callbacks write the request's name, or its name and error, into answers. Await runs the game
 * until enough entries have come, compares them in order and empties the list, so it speaks only
 * of what came since the Await before it. The test of the queue alone needs neither connection nor
 * server.
 */
using Client;
using Server;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>How requests travel, and what the player sees of it.</summary>
[Collection("Engine")]
public sealed class PipelineTests : IDisposable
{
    private readonly OnlineGame game = new();

    /// <summary>Which callbacks have run.</summary>
    private readonly List<string> answers = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void Requests_of_one_kind_travel_as_one()
    {
        Assert.True(game.Connect());

        // Claims are held back and merged. After 1.9 seconds nothing is being processed although
        // the screen is already covered, and in the end only the later callback is told; an entry
        // from "first" would make one of the Awaits fail.
        Claim("first", new CServerWaitingScreenToken());
        Claim("second", new CServerWaitingScreenToken());
        game.Run(seconds: 1.9f);
        Assert.False(game.Hits.IsAnyHitProcessing);
        Assert.True(game.WaitingScreen.IsActive);
        Await("second");
        Assert.False(game.WaitingScreen.IsActive);

        // What comes after them waits for them.
        Claim("third");
        // Sent after the third claim and answered after it: a claim that is held back is not
        // overtaken by another kind.
        Send("other kind");
        Await("third", "other kind");
    }

    [Fact]
    public void Only_slow_answers_cover_the_screen()
    {
        Assert.True(game.Connect());
        var token = new CServerWaitingScreenToken();
        // Answered long before the delayed screen is due. The 2.1 seconds that follow prove that
        // the answer also calls off the covering that was still to come.
        Send("quick", token, delayed: true);
        Await("quick");
        game.Run(seconds: 2.1f);
        Assert.False(game.WaitingScreen.IsActive);

        // The delayed screen comes after about two seconds: not yet at 1.9, but there at 1.9 + 0.2
        // = 2.1. The test counts on game.Run passing its seconds faster than the server waits, for
        // one second of delay must outlast 2.1 seconds of running.
        game.Server.Faults = new ServerFaults { Delay = TimeSpan.FromSeconds(1) };
        Send("slow", token, delayed: true);
        game.Run(seconds: 1.9f);
        Assert.False(game.WaitingScreen.IsActive);
        game.Run(seconds: 0.2f);
        Assert.True(game.WaitingScreen.IsActive);
        Await("slow");
        Assert.False(game.WaitingScreen.IsActive);
    }

    [Fact]
    public void Many_waiting_requests_cover_the_screen()
    {
        Assert.True(game.Connect());
        game.Server.Faults = new ServerFaults { Delay = TimeSpan.FromMilliseconds(300) };
        // Only the last of the six, i == 5, has a token, and it asks for the delayed screen. The
        // screen is up after 0.1 seconds all the same, so the number of waiting requests brings it
        // forward.
        for (var i = 0; i < 6; i++)
            Send($"{i}", i == 5 ? new CServerWaitingScreenToken() : null, delayed: i == 5);
        game.Run(seconds: 0.1f);
        Assert.True(game.WaitingScreen.IsActive);

        game.Server.Faults = new ServerFaults();
        Await("0", "1", "2", "3", "4", "5");
        Assert.False(game.WaitingScreen.IsActive);
    }

    [Fact]
    public void Urgent_requests_go_first_and_in_their_own_order()
    {
        var queue = new CServerClient.CRequestQueue();
        var (plain, urgent, dropped, last) = (NewRequest(), NewRequest(), NewRequest(), NewRequest());
        queue.Add(plain);
        queue.AddPriority(urgent);
        queue.AddPriority(dropped);
        // Takes out the urgent request at the end of the urgent ones. The next urgent one must
        // still find its place, behind urgent and before plain, and the fourth GetNext on the
        // emptied queue gives null.
        queue.Drop(request => request == dropped);
        queue.AddPriority(last);

        Assert.Equal([urgent, last, plain, null], [queue.GetNext(), queue.GetNext(), queue.GetNext(), queue.GetNext()]);

        static CServerClient.CQueuedRequest NewRequest() =>
            new CServerClient.CQueuedRequest<CPlayTimeHitResponse>(new CTodayPlayTimeHitRequest(0), null, null, null, delayedWaitingScreen: false);
    }

    [Fact]
    public void A_refusal_ends_what_waits_behind_it()
    {
        Assert.True(game.Connect());
        // The delay lets "waiting" queue up behind a request that is still unanswered. Only the
        // refused one hears the error: the other goes without a callback, and its hold on the
        // screen ends with it.
        game.Server.Faults = new ServerFaults { Error = EErrorState.InternalServerError, Delay = TimeSpan.FromMilliseconds(100) };
        Send("refused");
        Send("waiting", new CServerWaitingScreenToken());
        Await("refused: InternalServerError");
        Assert.False(game.WaitingScreen.IsActive);

        game.Server.Faults = new ServerFaults();
        Send("next");
        Await("next");
    }

    [Fact]
    public void After_a_reset_nobody_hears_of_what_was_asked_before()
    {
        Assert.True(game.Connect());
        game.Server.Faults = new ServerFaults { Delay = TimeSpan.FromMilliseconds(100) };
        Send("on its way", new CServerWaitingScreenToken());
        Send("waiting", new CServerWaitingScreenToken());
        Claim("collected", new CServerWaitingScreenToken());
        game.Run(seconds: 0.1f);
        // Reset clears the counts and the screen at once, without another run of the game. The
        // Await below expects "next" alone, so a late callback from one of the three earlier
        // requests would make it fail.
        game.Hits.ServerClient!.Reset();

        Assert.False(game.WaitingScreen.IsActive);
        Assert.Equal((0, 0), (game.Hits.ProcessingHits, game.Hits.HitsInQueue));
        Send("next");
        Await("next");
    }

    /// <summary>
    /// The connection fails in the same way in each case; what is known of the server's state
    /// decides how the player is told: up, down or unknown.
    /// </summary>
    [Theory]
    [InlineData(true, EErrorState.ConnectionRejected)]
    [InlineData(false, EErrorState.PlannedMaintenance)]
    [InlineData(null, EErrorState.ClientOffline)]
    public void A_dead_server_is_explained_and_what_waits_goes_on_with_the_next_request(bool? isServerUp, EErrorState expected)
    {
        Assert.True(game.Connect());
        game.StopServer();
        game.IsServerUp = isServerUp;
        Send("lost");
        // Unlike after a refusal, this request stays in the queue when the connection fails. It
        // only lets go of the screen, covers it again once "next" sets the queue moving, and is
        // answered first.
        Send("waiting", new CServerWaitingScreenToken());
        Await($"lost: {expected}");
        Assert.False(game.WaitingScreen.IsActive);

        game.StartServer();
        game.Server.Faults = new ServerFaults { Delay = TimeSpan.FromMilliseconds(300) };
        Send("next");
        game.Run(seconds: 0.1f);
        Assert.True(game.WaitingScreen.IsActive);
        Await("waiting", "next");
        Assert.False(game.WaitingScreen.IsActive);
    }

    [Fact]
    public void Failures_that_are_told_late_leave_no_screen_covered()
    {
        Assert.True(game.Connect());
        game.StopServer();
        Send("lost");
        Send("lost too");
        AwaitWorker();
        Send("waiting", new CServerWaitingScreenToken());       // lets the second one go
        AwaitWorker();
        Await("lost: ConnectionRejected", "lost too: ConnectionRejected");
        Assert.False(game.WaitingScreen.IsActive);

        game.StartServer();
        Send("next");
        Await("waiting", "next");
        Assert.False(game.WaitingScreen.IsActive);

        // Blocks the test without running the game, so a failure can be complete while its
        // callbacks are still untold. That is the state this test is after.
        void AwaitWorker() => Assert.True(SpinWait.SpinUntil(() => !game.Hits.IsAnyHitProcessing, TimeSpan.FromSeconds(10)));
    }

    [Fact]
    public void After_a_long_silence_the_game_names_itself_anew()
    {
        Assert.True(game.Connect());
        game.Server.Faults = new ServerFaults { Delay = TimeSpan.FromMilliseconds(100) };
        Send("before");

        var later = UtcClock.Now.AddMinutes(21);
        UtcClock.Use(() => later);
        var token = CBaseRequestData.Token;
        Send("first");
        Await("before");
        // The token changes before "first" is answered, so the renewal goes ahead of the request
        // that set it off.
        game.Await(() => CBaseRequestData.Token != token);
        game.Run(seconds: 0.05f);       // the first one is on its way
        Send("second");
        Await("first");
        Send("third");      // needs no new token itself
        Await("second", "third");
    }

    [Fact]
    public void Without_a_server_the_player_can_try_again()
    {
        // Stopped before the first connection, so there is no session to fall back on. The
        // dialog's button must restart the game exactly once.
        game.StopServer();
        Assert.False(game.Connect());
        game.Run(seconds: 1);
        Assert.Equal("No connection", game.Dialog);

        game.StartServer();
        game.Click("single");
        Assert.Equal(1, game.CountRestarts);
        Assert.True(game.Connect());
    }

    private void Send(string name, CServerWaitingScreenToken? token = null, bool delayed = false) =>
        Go<CTodayPlayTimeHitRequest, CPlayTimeHitResponse>(new CTodayPlayTimeHitRequest(0), name, token, delayed);

    private void Claim(string name, CServerWaitingScreenToken? token = null) =>
        Go<CQuestHitRequest, CQuestHitResponse>(new CQuestHitRequest([], 0), name, token);

    /// <summary>
    /// Successes and errors go into one list, so that their common order can be compared. The
    /// content of the answer is ignored, which is why requests with empty or zero arguments will
    /// do.
    /// </summary>
    private void Go<TRequest, TResponse>(TRequest request, string name, CServerWaitingScreenToken? token, bool delayed = false)
        where TRequest : CHitRequestBase, IAnsweredBy<TResponse> where TResponse : CHitResponseBase => game.Hits.Hit<TRequest, TResponse>(request, token, delayed)
        .SuccessCallback(_ => answers.Add(name))
        .ErrorCallback(error => answers.Add($"{name}: {error}"))
        .Go();

    /// <summary>These answers come, in this order and no others.</summary>
    private void Await(params string[] expected)
    {
        // Waits for at least the expected number, not for exactly that many: a surplus entry then
        // fails the comparison instead of leaving the wait without an end.
        game.Await(() => answers.Count >= expected.Length);
        Assert.Equal(expected, answers);
        answers.Clear();
    }
}
