/*
 * Measures a server that runs on a temporary folder of its own. Run starts it, opens the keys from
 * the same folder for the client's side, and times new sign-ins, repeated sign-ins and single
 * requests. Then it lets many players send at once and reports the throughput. Connect signs a
 * player in; Act builds on it and returns an action that sends one prepared request.
 */
using System.Diagnostics;
using System.Globalization;
using Server;
using ServerData;
using VornEngine;

namespace Benchmarks;

/// <summary>Lets games talk to a local server over TCP, ciphers and disk included.</summary>
internal static class ServerBenchmark
{
    private const int CountGames = 16;
    private const int RequestsPerGame = 200;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("server").FullName;
        var server = LocalServer.Start(new ServerOptions { Folder = folder });
        var keys = CCipherKeyStore.Open(folder);
        var exchange = new Exchange(server.Address, new CClientCrypt(keys.R1, keys.R2, keys.R3, keys.R4));
        var tickets = new CSignInTickets(keys);

        Report.Measure("connect a new player", () => Connect(Guid.NewGuid().ToString()));
        Report.Measure("connect a known player", () => Connect("player"));
        Report.Measure("one request that is stored", Act("player"));

        // A request may be sent again and again. Only its token has to be loaded one after the other.
        var games = Enumerable.Range(0, CountGames).Select(i => Act($"player {i}")).ToArray();
        // ToArray has already signed in all players, one after the other, so the clock covers only
        // their requests.
        var start = Stopwatch.GetTimestamp();
        Parallel.ForEach(games, new ParallelOptions { MaxDegreeOfParallelism = CountGames }, act =>
        {
            for (var i = 0; i < RequestsPerGame; i++)
                act();
        });
        // 16 games with 200 requests make 3200; in half a second that would be 6400 per second.
        var perSecond = CountGames * RequestsPerGame / Stopwatch.GetElapsedTime(start).TotalSeconds;
        Report.Line($"{CountGames} games at once", string.Create(CultureInfo.InvariantCulture, $"{perSecond,12:0} requests per second"));

        server.Dispose();
        Directory.Delete(folder, recursive: true);

        CConnectHitResponse Connect(string userId) =>
            (CConnectHitResponse)exchange.Send(new CConnectHitRequest(tickets.Issue(userId), true, "device", new CConnectionTransportData()));

        Action Act(string userId)
        {
            // The token is static, so the next sign-in overwrites it. The request has to load it
            // before another Act runs.
            CBaseRequestData.Token = Connect(userId).CommunicationToken;
            var request = new CTodayPlayTimeHitRequest(0);
            request.LoadToken();
            return () =>
            {
                if (exchange.Send(request).Error != EErrorState.Ok)
                    throw new InvalidOperationException("The server has refused a request");
            };
        }
    }
}
