/*
 * Reads from the realtime database whether the server is up and where it is. Both questions go
 * through Read, which turns a fault, a timeout and an empty value into null, so the callers handle
 * a single case. CServerIpConfigFetch begins its search when it is constructed; a routine waits
 * until KeepWaiting is false and then looks at IsSuccess and ServerConfig. Local and develop
 * servers come from the wanted configuration without any read.
 */
using System.Globalization;
using System.Net;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Finds the game's server in the records that its operators keep.</summary>
public sealed partial class CVornServer
{
    /// <summary>
    /// The record must parse to this number: "1" gives ServerOk, "0" or a word gives ServerOffline,
    /// and no record gives UnknownError.
    /// </summary>
    private const int ServerIsUp = 1;

    /// <summary>
    /// Holds for each read. WaitAsync only stops waiting; it does not cancel the read itself.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    public enum EServerStatusResponse
    {
        None = 0,
        UnknownError = 1,
        ServerOffline = 2,
        ServerOk = 3,
    }

    /// <summary>Tells whether the server is meant to be up, for games that cannot reach it.</summary>
    public static async Task<EServerStatusResponse> GetServerStatus(IRealtimeDatabase database) => await Read(database, CLocalRealtimeDatabase.ServerStatusPath) switch
    {
        null => EServerStatusResponse.UnknownError,
        var status when int.TryParse(status, CultureInfo.InvariantCulture, out var number) && number == ServerIsUp => EServerStatusResponse.ServerOk,
        _ => EServerStatusResponse.ServerOffline,
    };

    /// <returns>Null where nothing is, and when the answer takes too long.</returns>
    private static async Task<string?> Read(IRealtimeDatabase database, params string[] path)
    {
        try
        {
            return await database.Read(path).WaitAsync(Patience) is { Length: > 0 } value ? value : null;
        }
        catch (Exception fault)
        {
            CDebug.LogWarning($"{string.Join('/', path)} cannot be read: {fault.Message}");
            return null;
        }
    }

    /// <summary>Which server a build wants to speak with.</summary>
    public sealed record CDesiredServerConfig(
        int DefaultPortMaster, int DefaultPortDevelop, IPAddress DefaultIpDevelop, string GameVersion, bool IsLocalServer, EServerType DesiredServerType);

    /// <summary>Looks a server up. A routine can wait for it.</summary>
    public sealed class CServerIpConfigFetch : IWaitable
    {
        /// <summary>
        /// The task is dropped because the result is polled through the properties. When no read is
        /// needed, KeepWaiting is already false as the constructor returns.
        /// </summary>
        public CServerIpConfigFetch(CDesiredServerConfig pConfig, IRealtimeDatabase database) => _ = Run(pConfig, database);

        /// <summary>
        /// Also false while the search still runs, so ask only once KeepWaiting is false.
        /// </summary>
        public bool IsSuccess => ServerConfig != null;
        public CServerConfig? ServerConfig { get; private set; }
        public bool KeepWaiting { get; private set; } = true;

        private async Task Run(CDesiredServerConfig wanted, IRealtimeDatabase database)
        {
            // The order of the cases matters: a local server wins over its type, and a local one
            // that is not Master gets the develop port. Whatever is neither local nor Develop is
            // looked up.
            ServerConfig = wanted switch
            {
                { IsLocalServer: true, DesiredServerType: EServerType.Master } => new CServerConfig(IPAddress.Loopback, wanted.DefaultPortMaster, EServerDb.Master, EServerSubType.Main),
                { IsLocalServer: true } => new CServerConfig(IPAddress.Loopback, wanted.DefaultPortDevelop, EServerDb.Develop, EServerSubType.Main),
                { DesiredServerType: EServerType.Develop } => new CServerConfig(wanted.DefaultIpDevelop, wanted.DefaultPortDevelop, EServerDb.Develop, EServerSubType.Main),
                _ => await Find(wanted.GameVersion, database),
            };
            // Set last, so that whoever sees the wait end finds ServerConfig filled in.
            KeepWaiting = false;
        }

        private static async Task<CServerConfig?> Find(string gameVersion, IRealtimeDatabase database)
        {
            // The version is the key with underscores for dots: 1.4.2 is looked up as 1_4_2. No
            // record and an unreadable one both give null, which makes IsSuccess false.
            if (await Read(database, CLocalRealtimeDatabase.ServerConfigPath, gameVersion.Replace('.', '_')) is not { } record || SServerIpConfig.Parse(record) is not { } server)
                return null;

            // Address and port both come from the record; the default ports play no part here.
            return server.IsApproval
                ? new CServerConfig(server.Ip, server.Port, EServerDb.MasterApproval, EServerSubType.Approval)
                : new CServerConfig(server.Ip, server.Port, EServerDb.Master, EServerSubType.Main);
        }
    }
}
