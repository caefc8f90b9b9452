namespace ServerData;

/// <summary>How the leagues of a division run.</summary>
public sealed class CLeagueSetting(
    int durationInDays, long delayToLockLeagueForNewPlayersInSecs, long minTimeInLeagueInSec, bool canEndAnytime, int respectReward)
{
    public int DurationInDays { get; } = durationInDays;
    public long DelayToLockLeagueForNewPlayersInSecs { get; } = delayToLockLeagueForNewPlayersInSecs;
    public long MinTimeInLeagueInSec { get; } = minTimeInLeagueInSec;
    public bool CanEndAnytime { get; } = canEndAnytime;

    /// <summary>What the winner of a league gets. All other respect rewards of the division are a part of it.</summary>
    public int RespectReward { get; } = respectReward;
}
