using System.Net;
using Newtonsoft.Json;
using VornEngine;

namespace ServerData;

/// <summary>Holds the records of a single server, which serves every version of the game.</summary>
/// <param name="server">Where the server listens.</param>
/// <param name="isUp">Asked with every read. Without it the server counts as up.</param>
public sealed class CLocalRealtimeDatabase(IPEndPoint server, Func<bool>? isUp = null) : IRealtimeDatabase
{
    public const string ServerConfigPath = "ServerConfig";
    public const string ServerStatusPath = "ServerStatus";

    public Task<string?> Read(params string[] path) => Task.FromResult(path switch
    {
        [ServerConfigPath, _] => JsonConvert.SerializeObject(new { Ip = server.Address.ToString(), server.Port, IsApproval = false }),
        [ServerStatusPath] => isUp?.Invoke() == false ? "0" : "1",
        _ => null,
    });
}
