using System.Net;

namespace Client;

public enum EServerType : byte
{
    None = 0,
    /// <summary>The one for players.</summary>
    Master = 1,
    Develop = 2,
}

public enum EServerDb
{
    None = 0,
    Develop = 1,
    Master = 2,
    MasterApproval = 3,
}

public enum EServerSubType
{
    None = 0,
    Main = 1,
    /// <summary>For a version that a store is looking at.</summary>
    Approval = 2,
}

/// <summary>Where a server is.</summary>
public sealed record CServerConfig(IPAddress Ip, int Port, EServerDb ServerDb, EServerSubType SubType)
{
    public string Host { get; } = Ip.ToString();

    public override string ToString() => $"Ip: {Ip}, Host: {Host}, Port: {Port}, ServerDb: {ServerDb}, SubType: {SubType}";
}
