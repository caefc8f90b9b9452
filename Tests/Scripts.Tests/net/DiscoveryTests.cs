/*
 * Checks how a version of the game finds its server and how it reads the server's status. Records
 * stands in for the database: a dictionary whose keys are paths joined by slashes. The answers are
 * there at once, so the tests need neither a network nor a running engine.
 */
using System.Net;
using Client;
using VornEngine;

namespace Scripts.Tests;

public sealed class DiscoveryTests
{
    /// <summary>
    /// The address is written with dashes here and with dots in the record of 1.10.1; both must be
    /// understood.
    /// </summary>
    private const string Record = """{"Ip":"10-0-0-7","Port":1200,"IsApproval":false}""";

    [Theory]
    [InlineData("1.10.0", EServerType.Master, false, "10.0.0.7:1200 Master Main")]
    [InlineData("1.10.1", EServerType.Master, false, "10.0.0.8:1201 MasterApproval Approval")]
    [InlineData("1.10.2", EServerType.Master, false, null)]                     // no record
    [InlineData("1.10.3", EServerType.Master, false, null)]                     // a record without an address
    [InlineData("1.10.4", EServerType.Master, false, null)]                     // no record at all, but a text
    [InlineData("1.10.5", EServerType.Master, false, null)]                     // how the database may say that there is none
    [InlineData("1.10.0", EServerType.Develop, false, "10.0.0.9:1104 Develop Main")]
    [InlineData("1.10.0", EServerType.Master, true, "127.0.0.1:1100 Master Main")]
    [InlineData("1.10.0", EServerType.Develop, true, "127.0.0.1:1104 Develop Main")]
    public void Each_version_of_the_game_finds_its_server(string version, EServerType type, bool isLocal, string? expected)
    {
        var records = new Records
        {
            ["ServerConfig/1_10_0"] = Record,
            ["ServerConfig/1_10_1"] = """{"Ip":"10.0.0.8","Port":1201,"IsApproval":true}""",
            ["ServerConfig/1_10_3"] = """{"Ip":"nowhere","Port":1200}""",
            ["ServerConfig/1_10_4"] = "down for today",
            ["ServerConfig/1_10_5"] = "null",
        };
        // The local cases expect port 1100 for Master and 1104 for Develop. Develop elsewhere uses
        // the given address with 1104 and reads no record, while Master depends on the record,
        // whose key is the version with underscores: 1.10.0 becomes 1_10_0.
        var wanted = new CVornServer.CDesiredServerConfig(1100, 1104, IPAddress.Parse("10.0.0.9"), version, isLocal, type);

        var found = new CVornServer.CServerIpConfigFetch(wanted, records);

        // The records answer with finished tasks, so the fetch is over as soon as it is
        // constructed.
        Assert.False(found.KeepWaiting);
        Assert.Equal(expected, found.ServerConfig is { } server ? $"{server.Host}:{server.Port} {server.ServerDb} {server.SubType}" : null);
    }

    /// <summary>
    /// A record that is there but is not the bare number 1 means offline; only a missing one counts
    /// as an unknown error.
    /// </summary>
    [Theory]
    [InlineData("1", CVornServer.EServerStatusResponse.ServerOk)]
    [InlineData("0", CVornServer.EServerStatusResponse.ServerOffline)]
    [InlineData("\"1\"", CVornServer.EServerStatusResponse.ServerOffline)]      // only the number counts
    [InlineData(null, CVornServer.EServerStatusResponse.UnknownError)]
    public async Task The_operators_tell_whether_the_server_is_up(string? record, CVornServer.EServerStatusResponse expected) =>
        Assert.Equal(expected, await CVornServer.GetServerStatus(new Records { ["ServerStatus"] = record }));

    private sealed class Records : Dictionary<string, string?>, IRealtimeDatabase
    {
        /// <summary>
        /// A path without a record gives null instead of an exception, just like a record that is
        /// null.
        /// </summary>
        public Task<string?> Read(params string[] path) => Task.FromResult(this.GetValueOrDefault(string.Join('/', path)));
    }
}
