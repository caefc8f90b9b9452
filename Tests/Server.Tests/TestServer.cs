using ServerData;

namespace Server.Tests;

/// <summary>A server with a folder of its own, which a test can end and start again.</summary>
public sealed class TestServer : IDisposable
{
    private readonly ServerOptions options;

    public TestServer() : this(new ServerOptions { Folder = "" })
    {
    }

    /// <param name="options">The folder does not matter.</param>
    internal TestServer(ServerOptions options)
    {
        this.options = options with { Folder = Directory.CreateTempSubdirectory("server").FullName };
        Server = LocalServer.Start(this.options);
    }

    internal string Folder => options.Folder;
    internal LocalServer Server { get; private set; }

    public void Dispose()
    {
        Server.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    /// <param name="meanwhile">Happens to its files.</param>
    /// <param name="clockOffset">By how many seconds its clock is then wrong.</param>
    internal void Restart(Action? meanwhile = null, long clockOffset = 0)
    {
        Server.Dispose();
        meanwhile?.Invoke();
        Server = LocalServer.Start(options with { ClockOffset = clockOffset });
    }

    internal TestPlayer NewPlayer() => new(Server.Address, Folder, Guid.NewGuid().ToString(), options.DoCrypt);

    /// <summary>A new player who has just connected.</summary>
    internal TestPlayer Connect(CConnectionTransportData? wishes = null)
    {
        var player = NewPlayer();
        player.Connect(wishes);
        return player;
    }
}
