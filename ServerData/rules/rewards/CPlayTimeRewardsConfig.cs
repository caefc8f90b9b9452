/*
 * Holds the rewards for time played in one list, filled by the constructor and read by position or
 * as a whole. AddReward appends without sorting, so the order of the calls fixes which index
 * stands for which threshold.
 */
using static ServerData.CRewardWords;
using static ServerData.ECurrencyId;

namespace ServerData;

/// <summary>What a player gets for the time played today.</summary>
public sealed class CPlayTimeRewardsConfig
{
    private readonly List<CPlayTimeRewardConfig> playTimeRewards = [];

    public CPlayTimeRewardsConfig()
    {
        // Thresholds rise from 300 seconds (5 minutes) to 5400 (90 minutes). A new one belongs at
        // its place in time.
        AddReward(300, Currency(ScrollCommon, 1));
        AddReward(600, Currency(Gold, 15_000));
        AddReward(1200, Currency(HeroXpPotion, 2));
        AddReward(1800, Currency(ArenaEnergy, 3));
        AddReward(2700, Currency(Ore, 3_000));
        AddReward(3600, Currency(IngotRandom, 350));
        AddReward(4500, Currency(ScrollUncommon, 1));
        AddReward(5400, Currency(Energy, 5));
    }

    public int CountRewards => playTimeRewards.Count;

    public void AddReward(int seconds, IReward reward) => playTimeRewards.Add(new CPlayTimeRewardConfig(seconds, reward));

    public CPlayTimeRewardConfig GetReward(int index) => playTimeRewards[index];

    public IReadOnlyList<CPlayTimeRewardConfig> GetRewards() => playTimeRewards;
}
