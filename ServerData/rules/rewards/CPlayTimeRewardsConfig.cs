namespace ServerData;

/// <summary>What a player gets for the time played today.</summary>
public sealed class CPlayTimeRewardsConfig
{
}
