namespace ServerData;

/// <summary>What a player gets for each day of coming back.</summary>
public sealed class CDailyRewardsConfig
{
}
