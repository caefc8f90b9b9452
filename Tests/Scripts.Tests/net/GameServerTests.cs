/*
 * Checks that CGameServerInstaller starts a server with the game and stops it with the game,
 * unless OtherServer names another. Find reads the server's address from the same database record
 * that a client would ask for, and CanConnect tries it over TCP.
 */
using System.Net;
using System.Net.Sockets;
using Engine;
using Game;
using Newtonsoft.Json.Linq;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class GameServerTests
{
    private static readonly TextSource Scene = new(("Scenes/First", "<scene><SceneContext><with.CGameServerInstaller/></SceneContext></scene>"));

    [Fact]
    public async Task The_game_brings_its_server_and_takes_it_along()
    {
        IPEndPoint server;
        // The block ends the game before the last check; the address is kept outside it to be
        // tried once more.
        using (var game = Headless.Start("First", content: Scene))
        {
            server = await Find(game);
            Assert.True(CanConnect(server));
            File.WriteAllText(Path.Combine(Folders.Data, "RemoteConfig.json"), "{}");
            Assert.Equal("{}", await game.Resolve<IRealtimeDatabase>().Read("RemoteConfig"));
        }
        Assert.False(CanConnect(server));
    }

    [Fact]
    public async Task Another_server_can_be_named()
    {
        var other = IPEndPoint.Parse("127.0.0.1:1234");
        // The field is static, so it is set before the start that reads it and cleared right
        // after, or later games would go to this address too.
        CGameServerInstaller.OtherServer = other;
        using var game = Headless.Start("First", content: Scene);
        CGameServerInstaller.OtherServer = null;
        Assert.Equal(other, await Find(game));
    }

    [Fact]
    public async Task Another_server_has_a_status_only_while_it_answers()
    {
        // Port 0 lets the system pick a free one, which is known only after Start. Listening is
        // enough; nobody has to accept the connection.
        using var server = new TcpListener(IPAddress.Loopback, port: 0);
        server.Start();
        var records = new CServerRecords((IPEndPoint)server.LocalEndpoint, Folders.Data);
        Assert.Equal("1", await records.Read("ServerStatus"));
        server.Stop();
        Assert.Null(await records.Read("ServerStatus"));
    }

    private static async Task<IPEndPoint> Find(GameRun game)
    {
        var record = JObject.Parse((await game.Resolve<IRealtimeDatabase>().Read("ServerConfig", "1_0_0"))!);
        return new IPEndPoint(IPAddress.Parse((string)record["Ip"]!), (int)record["Port"]!);
    }

    /// <summary>
    /// Only a failed connection counts as a no; other exceptions go through to the test.
    /// </summary>
    private static bool CanConnect(IPEndPoint address)
    {
        using var client = new TcpClient();
        try
        {
            client.Connect(address);
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }
}
