using VornEngine;

namespace ServerData;

/// <summary>Sizes, points and rewards of leagues.</summary>
public sealed class CLeaguesConfig
{
    public const int MaxPlayersInLeague = 20;
    public const int PlayersToPromote = 6;
    public const int PlayersToDemote = 6;
    public const int WinRewardCount = 10;
    public const int LossRewardCount = -5;
    public const int DefenceLossRewardCount = -3;

    /// <summary>Gives every league this length while a developer tries things out; -1 leaves their own.</summary>
    public static readonly int DevelopDebugLeagueDurationInMinutes = -1;

    public static readonly DateTime StartFirstSeasonTime = new(2023, 11, 26, 23, 59, 59);
    public static readonly DateTime StartDevelopFirstSeasonTime = new(2023, 11, 26, 23, 59, 59);

    public int[] BotPoints { get; } = [10, 7, 5, 2];

    /// <summary>The part of the winner's respect reward that each place of a league gets.</summary>
    public float[] LeagueRewardDistribution { get; } =
    [
        1f, 0.66f, 0.5f, 0.33f, 0.33f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f,
        0.15f, 0.15f, 0.15f, 0.15f, 0.15f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f,
    ];

    /// <summary>Rounded up to a multiple of 25.</summary>
    /// <param name="rank">0 for the winner.</param>
    public int GetLeagueRespectReward(int rank, EDivisionId division)
    {
        const int step = 25;

        var winnersReward = CGameValuesConfig.Divisions.GetDivisionConfig(division).LeagueSetting.RespectReward;
        var reward = CMath.FloorToInt(LeagueRewardDistribution[rank] * winnersReward);
        return (reward + step - 1) / step * step;
    }
}
