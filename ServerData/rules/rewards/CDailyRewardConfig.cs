/*
 * Pairs a reward with its day, numbered across all sequences, not within one.
 */
namespace ServerData;

public sealed class CDailyRewardConfig(int day, IReward reward)
{
    public int Day { get; } = day;
    public IReward Reward { get; } = reward;
}
