using System.Net;
using ServerData;
using VornEngine;

namespace Server;

/// <summary>
/// The game's server on the player's own machine. The game starts one with itself; a program of its own can run it for several
/// games.
/// </summary>
public sealed class LocalServer : IDisposable
{
    private readonly GameThread game;
    private readonly RequestListener listener;
    private readonly bool isDeveloper;

    /// <summary>By how many milliseconds the last developer who has connected wants all answers held back.</summary>
    private int fakeDelay;

    private LocalServer(ServerOptions options)
    {
        isDeveloper = options.IsDeveloper;
        var keys = CCipherKeyStore.Open(options.Folder);
        game = new GameThread(options, new CSignInTickets(keys));
        listener = new RequestListener(options, new CServerCrypt(keys.R1, keys.R2, keys.R3, keys.R4), Answer);
        Database = new CLocalRealtimeDatabase(Address, options.Folder);
        Payments = new TestPayments(game);
    }

    public IPEndPoint Address => listener.Address;

    /// <summary>Where games look the server up.</summary>
    public IRealtimeDatabase Database { get; }

    /// <summary>Only for a game in the same process.</summary>
    public ITestPayments Payments { get; }

    /// <summary>What goes wrong on purpose. It may change at any time.</summary>
    public ServerFaults Faults { get; set; } = new();

    public static LocalServer Start(ServerOptions options) => new(options);

    /// <summary>Tries what a server needs in its folder.</summary>
    /// <returns>What is in the way; null if nothing is.</returns>
    public static string? FindHindrance(string folder)
    {
        CCipherKeyStore.Open(folder);
        return PlayerStore.FindHindrance(folder);
    }

    /// <summary>Takes nothing more. What has come in already is still handled and stored.</summary>
    public void Dispose()
    {
        listener.Dispose();
        game.Dispose();
    }

    private async Task<CHitResponseBase?> Answer(CHitRequestBase request)
    {
        if (isDeveloper && request is CConnectHitRequest { ConnectionData: { } wishes })
            fakeDelay = Math.Max(0, wishes.FakeDelayTimeInMs);

        var faults = Faults.Concerns(request.HitId) ? Faults : new ServerFaults();
        var response = faults.Error == EErrorState.None ? await game.Handle(request) : request.Fail(faults.Error);
        await Task.Delay(faults.Delay + TimeSpan.FromMilliseconds(fakeDelay));
        return faults.IsSilent ? null : response;
    }
}
