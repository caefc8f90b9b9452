namespace ServerData;

/// <summary>A team that others can attack.</summary>
public sealed class CArenaDefenseTransportData(CArenaDefenceHeroTransportData?[] heroes, string uid, string username)
{
    /// <summary>Null for an empty cell.</summary>
    public CArenaDefenceHeroTransportData?[] Heroes { get; private set; } = heroes;

    public string Uid { get; private set; } = uid;
    public string Username { get; private set; } = username;
}
