namespace ServerData;

/// <summary>What a player gets for all stars earned in a list of dungeons, in ascending order of stars.</summary>
public sealed class CStarsRewardsConfig
{
    private readonly List<CStarsRewardConfig> starsRewards = [];

    public int Count => starsRewards.Count;

    public CStarsRewardConfig Get(int index) => starsRewards[index];

    public void Add(int countStars, IReward reward) => starsRewards.Add(new CStarsRewardConfig(countStars, reward));
}
