using System.Net;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Which server the game speaks with, and what a developer wants of it.</summary>
[CAssetPath("Configs")]
public sealed class CConfigServer : CScriptableSingleton<CConfigServer>
{
    [Authored] public EServerType serverType = EServerType.Master;

    /// <summary>Asks for no address, but takes this machine's.</summary>
    [Authored] public bool localServer;

    /// <summary>Every connection begins with a new account.</summary>
    [Authored] public bool signOut;

    /// <summary>The first connection begins with a new player.</summary>
    [Authored] public bool deletePlayer;

    /// <summary>For a develop server; 0 keeps the usual time.</summary>
    [Authored] public int overrideTimeoutTimeInSecs;

    [Authored] public CConnectionData ConnectionData = new();

    /// <summary>Asked when no record names the server.</summary>
    [Authored] public IPAddress masterAddress = IPAddress.Loopback;

    [Authored] public IPAddress developAddress = IPAddress.Loopback;

    public bool DoCrypt => serverType != EServerType.Develop;
}
