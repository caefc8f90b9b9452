using System.Net;
using Newtonsoft.Json;
using VornEngine;

namespace ServerData;

/// <summary>Holds the records of a single server, which serves every version of the game.</summary>
/// <param name="server">Where the server listens.</param>
/// <param name="folder">The server's. Settings that operators change without a new version of the game lie there in RemoteConfig.json.</param>
/// <param name="isUp">Asked with every read. Without it the server counts as up.</param>
public sealed class CLocalRealtimeDatabase(IPEndPoint server, string? folder = null, Func<bool>? isUp = null) : IRealtimeDatabase
{
    public const string ServerConfigPath = "ServerConfig";
    public const string ServerStatusPath = "ServerStatus";
    public const string RemoteConfigPath = "RemoteConfig";

    public Task<string?> Read(params string[] path) => Task.FromResult(path switch
    {
        [ServerConfigPath, _] => JsonConvert.SerializeObject(new { Ip = server.Address.ToString(), server.Port, IsApproval = false }),
        [ServerStatusPath] => isUp?.Invoke() == false ? "0" : "1",
        [RemoteConfigPath] when folder != null && Path.Combine(folder, $"{RemoteConfigPath}.json") is var file && File.Exists(file) => File.ReadAllText(file),
        _ => null,
    });
}
