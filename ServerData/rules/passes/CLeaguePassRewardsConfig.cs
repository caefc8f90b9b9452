namespace ServerData;

/// <summary>The reward track of the league pass.</summary>
public sealed class CLeaguePassRewardsConfig
{
    public CLeaguePassRewardsConfig(CDivisionsConfig divisionsConfig) => this.divisionsConfig = divisionsConfig;

    private readonly CDivisionsConfig divisionsConfig;
}
