using System.Net;
using System.Net.Sockets;
using ServerData;
using VornEngine;

namespace Game;

/// <summary>Holds the records of a server that runs by itself. Its status is known only while somebody answers at its address.</summary>
/// <param name="folder">That server and the game share it.</param>
public sealed class CServerRecords(IPEndPoint server, string folder) : IRealtimeDatabase
{
    private readonly CLocalRealtimeDatabase records = new(server, folder);

    public async Task<string?> Read(params string[] path)
    {
        if (path is [CLocalRealtimeDatabase.ServerStatusPath] && !await CanConnect())
            return null;

        return await records.Read(path);
    }

    private async Task<bool> CanConnect()
    {
        using var client = new TcpClient();
        try
        {
            await client.ConnectAsync(server);
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }
}
