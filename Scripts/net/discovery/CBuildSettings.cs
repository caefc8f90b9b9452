namespace Client;

/// <summary>How this build speaks with its server.</summary>
public sealed class CBuildSettings(bool pDoCrypt, bool pDebugMode, EServerType pServerType, bool pIsLocal)
{
    private int simulatedDelayInMs, debugDelayInMs;
    private int clientFakeDelayTimeInMs = -1;

    public bool DoCrypt { get; } = pDoCrypt;
    public bool DebugMode { get; private set; } = pDebugMode;
    public bool TestBan { get; private set; } = true;

    /// <summary>The server runs on this machine.</summary>
    public bool IsLocal { get; } = pIsLocal;

    public EServerType ServerType { get; } = pServerType;

    /// <summary>Null until the server is found.</summary>
    public CServerConfig? ServerCfg { get; private set; }

    public void SetServersConfig(CServerConfig server) => ServerCfg = server;
    public void SetTestBan(bool value) => TestBan = value;
    public void SetDebugMode(bool value) => DebugMode = value;
    public void SetDebugDelayInMs(int value) => debugDelayInMs = value;
    public void SetSimulatedDelayInMsInMs(int value) => simulatedDelayInMs = value;
    public void SetClientFakeDelayTimeInMs(int value) => clientFakeDelayTimeInMs = value;

    /// <summary>The delay of this build comes first, then the client's own wish, then what imitates a network.</summary>
    public int GetServerDebugDelay() =>
        debugDelayInMs > 0 ? debugDelayInMs : clientFakeDelayTimeInMs < 0 ? simulatedDelayInMs : clientFakeDelayTimeInMs;

    public override string ToString() =>
        $"DoCrypt: {DoCrypt}, DebugMode: {DebugMode}, TestBan: {TestBan}, IsLocal: {IsLocal}, "
        + $"simulatedDelayInMs: {simulatedDelayInMs}, debugDelayInMs: {debugDelayInMs}, ServerType: {ServerType}, ServerCfg: {ServerCfg}";
}
