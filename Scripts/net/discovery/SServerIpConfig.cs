using System.Net;
using Newtonsoft.Json;

namespace Client;

/// <summary>The record that names the server for one version of the game.</summary>
public readonly record struct SServerIpConfig(IPAddress Ip, int Port, bool IsApproval)
{
    /// <returns>Null for a record that names no server.</returns>
    public static SServerIpConfig? Parse(string text)
    {
        try
        {
            return JsonConvert.DeserializeObject<SServerInputParser>(text) is { Port: > IPEndPoint.MinPort and <= IPEndPoint.MaxPort } record
                && IPAddress.TryParse(record.Ip?.Replace('-', '.'), out var ip)
                ? new SServerIpConfig(ip, record.Port, record.IsApproval)
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private readonly record struct SServerInputParser(string? Ip, int Port, bool IsApproval);
}
