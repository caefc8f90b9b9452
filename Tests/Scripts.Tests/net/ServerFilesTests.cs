/*
 * Checks how the client reads two small files from the web: the list of versions that names its
 * server, and the status that tells whether the server is up. Serve answers one request with the
 * given text, and Run plays the client's coroutine in a headless game until it is done. Serve must
 * come first, so that somebody answers when the coroutine asks.
 */
using System.Net;
using System.Text;
using Client;
using Engine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class ServerFilesTests : IDisposable
{
    private const string Versions = """{"data":[{"MinVersion":"1.2.0","Approval":false},{"MinVersion":"soon"},{"MinVersion":"1.3.0","Approval":true}]}""";

    private readonly HttpListener web;
    private readonly GameRun game = Headless.Start();
    private readonly string address;

    public ServerFilesTests() => web = TestWeb.Start(out address);

    public void Dispose()
    {
        game.Dispose();
        web.Close();
    }

    /// <summary>
    /// The first entry whose MinVersion is not below the game's version decides. 1.1.5 stops at
    /// 1.2.0 and gets the master server; 1.3.0 passes it, skips the unreadable "soon" and takes the
    /// approval entry; 2.0.0 finds none.
    /// </summary>
    [Theory]
    [InlineData("1.1.5", Versions, "10.0.0.1:1 Master")]
    [InlineData("1.3.0", Versions, "10.0.0.2:3 MasterApproval")]
    [InlineData("2.0.0", Versions, "IpRequestFailed")]
    [InlineData("beta", Versions, "IpRequestFailed")]
    [InlineData("1.1.5", "down for today", "IpRequestFailed")]
    public void The_list_of_versions_names_the_server(string version, string file, string expected)
    {
        Serve(file);
        var found = "";
        var server = new CVornServer();
        server.Init(version, EServerType.Master, false, "10.0.0.2", 2, "10.0.0.1", 1, 3, address);
        // Appends instead of assigning, so a callback that ran twice would show in the text.
        Run(server.GetServerConfig((state, config) => found += config == null ? $"{state}" : $"{config.Host}:{config.Port} {config.ServerDb}"));
        Assert.Equal(expected, found);
    }

    [Theory]
    [InlineData("""{"status":true}""", true, true)]
    [InlineData("""{"status":false}""", true, false)]
    [InlineData("down for today", false, false)]
    public void A_file_tells_whether_the_server_is_up(string file, bool isKnown, bool isUp)
    {
        Serve(file);
        var answers = new List<(bool, bool)>();
        var server = new CVornServer();
        server.Init("1.0.0", EServerType.Master, false, "", 0, "", 0, 0, address);
        Run(server.GetServerStatus((known, up) => answers.Add((known, up))));
        Assert.Equal([(isKnown, isUp)], answers);
    }

    /// <summary>
    /// Not awaited: it waits in the background for a single call, and a second one would stay
    /// unanswered.
    /// </summary>
    private void Serve(string file) => Task.Run(async () =>
    {
        var call = await web.GetContextAsync();
        call.Response.Close(Encoding.UTF8.GetBytes(file), willBlock: true);
    });

    private void Run(System.Collections.IEnumerator steps)
    {
        var routine = new SceneObject("host").Transform.Run(steps);
        game.RunUntil(() => routine.IsDone, within: 5);
    }
}
