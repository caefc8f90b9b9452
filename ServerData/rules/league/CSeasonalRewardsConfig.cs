namespace ServerData;

/// <summary>What a season of a league gives at its end.</summary>
public sealed class CSeasonalRewardsConfig
{
}
