/*
 * Kills a real server process in the middle of requests, starts it again on the same folder and
 * checks that no answered gift is lost.
 */
using System.Diagnostics;
using System.Net;
using ServerData;

namespace Server.Tests;

public sealed class KillTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("server").FullName;
    private Process process = null!;

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_killed_server_has_kept_all_that_it_answered()
    {
        var player = new TestPlayer(Start(), folder, "player");
        player.Connect();
        var countAnswered = 0;
        for (var round = 0; round < 3; round++)
        {
            // The last request comes in while the server dies, so it may be lost or not.
            var killed = process;
            using var death = new Timer(_ => killed.Kill(), null, 100 + (50 * round), Timeout.Infinite);
            try
            {
                // Counts a gift only once it is answered. The loop has no end of its own; the
                // failing request breaks it.
                for (; ; countAnswered++)
                    player.Give(ECurrencyId.Gold, 1);
            }
            catch (Exception fault) when (fault is IOException or System.Net.Sockets.SocketException or Xunit.Sdk.XunitException)
            {
                killed.WaitForExit();
                killed.Dispose();
            }

            player.MoveTo(Start());
            player.Connect();
            Assert.InRange(player.State.Amount(ECurrencyId.Gold), countAnswered, countAnswered + 1);
            // Starts the next round from the real amount, which may include the unanswered gift.
            countAnswered = player.State.Amount(ECurrencyId.Gold);
        }
        Assert.True(countAnswered > 0);
        Assert.True(player.Ask<CValidateDbHitResponse>(new CValidateDbHitRequest()).IsSuccess);
    }

    private IPEndPoint Start()
    {
        // Port 0 lets the system choose a free port, so the address has to be read from the
        // server's first line.
        string[] arguments = [typeof(LocalServer).Assembly.Location, $"folder={folder}", "port=0", "developer=true"];
        process = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        var line = process.StandardOutput.ReadLine()!;
        return IPEndPoint.Parse(line.Split(' ').First(word => word.StartsWith("127.0.0.1", StringComparison.Ordinal)).TrimEnd('.'));
    }
}
