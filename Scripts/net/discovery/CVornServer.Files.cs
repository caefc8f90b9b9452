/*
 * Finds the server's address, and whether it is up, from configured hosts and two JSON files below
 * cdnUrl. Init must store the settings before either routine uses them. GetServerConfig answers at
 * once for a local server, resolves the develop host directly, and for the master server first
 * reads the versions file to choose between the main and the approval server. Resolve turns the
 * chosen host name into an address. Both routines report through their callback, since a routine
 * cannot return a value.
 */
using System.Collections;
using System.Net;
using Engine;
using Newtonsoft.Json;
using VornEngine;

namespace Client;

/// <summary>The older way to find the server: files on the content server. The game does not use it any more.</summary>
public sealed partial class CVornServer
{
    /// <summary>
    /// GetServerConfig yields this many times before it looks at any setting.
    /// </summary>
    private const int FramesBeforeStart = 4;

    private string version = "";
    private EServerType serverType;
    private bool localServer;
    private string developHostNameOrAddress = "", masterHostNameOrAddress = "";
    private int developPort, masterPort, masterApprovalPort;
    private string cdnUrl = "";

    /// <summary>
    /// None is not reported by the code here; a server comes only with Ok.
    /// </summary>
    public enum EErrorState
    {
        None = 0,
        Ok = 1,
        CantResolveHost = 2,
        IpRequestFailed = 3,
    }

    /// <param name="masterApprovalPort">Belongs to the develop server, where versions wait for the approval of a store.</param>
    public void Init(
        string version, EServerType serverType, bool localServer, string developHostNameOrAddress, int developPort,
        string masterHostNameOrAddress, int masterPort, int masterApprovalPort, string cdnUrl)
    {
        this.version = version;
        this.serverType = serverType;
        this.localServer = localServer;
        this.developHostNameOrAddress = developHostNameOrAddress;
        this.developPort = developPort;
        this.masterHostNameOrAddress = masterHostNameOrAddress;
        this.masterPort = masterPort;
        this.masterApprovalPort = masterApprovalPort;
        this.cdnUrl = cdnUrl;
    }

    /// <param name="onComplete">Called once, with a server only if all went well.</param>
    public IEnumerator GetServerConfig(Action<EErrorState, CServerConfig?> onComplete)
    {
        for (var frame = 0; frame < FramesBeforeStart; frame++)
            yield return null;

        // Throws inside the running routine, after the frames above, and onComplete is then not
        // called. Past this line, whatever is not Master is treated as Develop.
        RequireType(serverType);
        var isMaster = serverType == EServerType.Master;
        if (localServer)
        {
            onComplete(EErrorState.Ok, isMaster
                ? new CServerConfig(IPAddress.Loopback, masterPort, EServerDb.Master, EServerSubType.Main)
                : new CServerConfig(IPAddress.Loopback, developPort, EServerDb.Develop, EServerSubType.Main));
            yield break;
        }
        // The develop server is the same for every version, so the versions file is not read.
        if (!isMaster)
        {
            yield return Resolve(developHostNameOrAddress, developPort, EServerDb.Develop, EServerSubType.Main, onComplete);
            yield break;
        }

        var file = new WebGet(cdnUrl + "/Data/VersionServerConfig.json");
        yield return file;
        if (file.Error != null)
        {
            CDebug.LogError(file.Error);
            CDebug.LogError("Server IP sync failed");
        }
        // The error is tested first, so the text of a failed download is not parsed. A failed
        // download, a broken file and a version without an entry all end as IpRequestFailed.
        if (file.Error != null || FindEntry(file.Text) is not { } entry)
            onComplete(EErrorState.IpRequestFailed, null);
        else if (entry.Approval)
            yield return Resolve(developHostNameOrAddress, masterApprovalPort, EServerDb.MasterApproval, EServerSubType.Approval, onComplete);
        else
            yield return Resolve(masterHostNameOrAddress, masterPort, EServerDb.Master, EServerSubType.Main, onComplete);
    }

    /// <param name="onComplete">Called once: whether anybody knows, and whether the server is up.</param>
    public IEnumerator GetServerStatus(Action<bool, bool> onComplete)
    {
        var file = new WebGet(cdnUrl + "/Data/ServerStatus.json");
        yield return file;
        if (file.Error != null)
            CDebug.LogError("Server status request failed");

        // A missing or broken file gives (false, false), a file that says the server is down gives
        // (true, false), and one that says it is up gives (true, true).
        var status = file.Error == null ? Parse<StatusFile>(file.Text) : null;
        onComplete(status != null, status is { Status: true });
    }

    private static void RequireType(EServerType serverType)
    {
        // The message asks for the server type to be set in CConfigServer.
        if (serverType == EServerType.None)
            throw new ArgumentOutOfRangeException(nameof(serverType), "Nastav si typ serveru v CConfigServer");
    }

    private static IEnumerator Resolve(string host, int port, EServerDb db, EServerSubType subType, Action<EErrorState, CServerConfig?> onComplete)
    {
        var search = Dns.GetHostAddressesAsync(host);
        yield return Wait.For(search);
        // Takes the first address and ignores the others. Success is tested before Result, which
        // would throw for a failed search; an empty list counts as not resolved.
        if (search is { IsCompletedSuccessfully: true, Result: [var first, ..] })
            onComplete(EErrorState.Ok, new CServerConfig(first, port, db, subType));
        else
            onComplete(EErrorState.CantResolveHost, null);
    }

    /// <summary>
    /// Null stands for broken JSON as well as for empty text, so callers have one case to handle.
    /// </summary>
    private static T? Parse<T>(string text) where T : class
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>
    /// The first entry in the file's order whose MinVersion is equal to or above the own version
    /// wins, not the nearest one. With own version 1.2.0 and entries 1.1.0, 1.3.0, 1.2.0 it is
    /// 1.3.0. Entries with an unreadable version are passed over. Version ranks 1.2 below 1.2.0, so
    /// write all parts.
    /// </summary>
    private VersionEntry? FindEntry(string text) => Version.TryParse(version, out var own)
        ? Parse<VersionsFile>(text)?.Data?.Find(entry => Version.TryParse(entry.MinVersion, out var least) && least >= own)
        : null;

    private sealed record StatusFile(bool Status);

    private sealed record VersionsFile(List<VersionEntry>? Data);

    /// <summary>
    /// An entry that leaves Approval out gets false and so leads to the main server.
    /// </summary>
    private sealed record VersionEntry(string? MinVersion, bool Approval);
}
