namespace Client;

/// <summary>A reward for stars as the map shows it.</summary>
/// <param name="CurrentProgress">The part of the way from the reward before: below 0 before it begins, 1 or more once the stars are there.</param>
public sealed record CLevelSelectDifficultyRewardData(CRewardStars RewardStars, int MaxProgress, float CurrentProgress, int Index);

/// <summary>The rewards for stars that the map has room for.</summary>
/// <param name="LastReward">The greatest, which is always seen.</param>
/// <param name="CountNextStars">The next goal.</param>
public sealed record CLevelSelectStarRewardsData(
    CLevelSelectDifficultyRewardData[] ActiveRewards, CLevelSelectDifficultyRewardData LastReward, int CountCurrentStars, int CountNextStars);

/// <summary>Decides what the map shows.</summary>
public static class CActSelectModel
{
    /// <summary>Rewards that are seen at once, besides the last.</summary>
    private const int WindowSize = 4;

    /// <summary>Shows the first group of four in which something is left to claim. The last group ends before the last reward.</summary>
    /// <param name="tiers">Five or more, in ascending order.</param>
    public static CLevelSelectStarRewardsData GetRewards(CRewardStars[] tiers, int stars)
    {
        var last = tiers.Length - 1;
        var start = 0;
        while (start + WindowSize < last && Array.TrueForAll(tiers[start..(start + WindowSize)], tier => tier.Reward.IsClaimed))
            start = Math.Min(start + WindowSize, last - WindowSize);

        var next = Array.Find(tiers[start..], tier => tier.CountStars > stars) ?? tiers[last];
        var window = Enumerable.Range(start, WindowSize).Select(index => GetReward(tiers, index, stars));
        return new CLevelSelectStarRewardsData([.. window], GetReward(tiers, last, stars), stars, next.CountStars);
    }

    private static CLevelSelectDifficultyRewardData GetReward(CRewardStars[] tiers, int index, int stars)
    {
        var previous = index > 0 ? tiers[index - 1].CountStars : 0;
        var step = tiers[index].CountStars - previous;
        return new CLevelSelectDifficultyRewardData(tiers[index], step, (float)(stars - previous) / step, index);
    }
}
