using ServerData;

namespace Client;

/// <summary>The dungeons of a mode, or the chapters of a difficulty, in the order in which they are played.</summary>
public sealed class CDungeons<TDungeonId, TDungeon> where TDungeonId : struct, Enum where TDungeon : CDungeon
{
    private readonly Dictionary<int, TDungeon> dungeonsDictionary;
    private readonly Dictionary<int, TDungeon?> nextDungeonsDictionary = [];

    public CDungeons(TDungeon[] dungeons, CRewardStars[] rewardStars)
    {
        Dungeons = dungeons;
        RewardStars = rewardStars;
        dungeonsDictionary = dungeons.ToDictionary(dungeon => dungeon.IntId);
        for (var i = 0; i < dungeons.Length; i++)
            nextDungeonsDictionary.Add(dungeons[i].IntId, dungeons.ElementAtOrDefault(i + 1));
    }

    public TDungeon[] Dungeons { get; }

    /// <summary>Ascending by the stars that they need.</summary>
    public CRewardStars[] RewardStars { get; }

    /// <summary>As they were last summed up.</summary>
    public int StarsCount { get; private set; }

    public TDungeon Get(int index) => Dungeons[index];

    public TDungeon Get(TDungeonId id) => dungeonsDictionary[ToInt(id)];

    /// <returns>None after the last.</returns>
    public TDungeon? GetNextDungeon(TDungeonId id) => nextDungeonsDictionary[ToInt(id)];

    public bool IsLastDungeon(int intId) => Dungeons[^1].IntId == intId;

    public int GetCompleteStarsCount() => Dungeons.Sum(dungeon => dungeon.Stages.Sum(stage => stage.StarsCount));

    public void UpdateStarsCount() => StarsCount = GetCompleteStarsCount();

    /// <summary>The rewards for stars that wait for the player.</summary>
    public int GetCountAvailableRewards()
    {
        var stars = GetCompleteStarsCount();
        return RewardStars.Count(tier => !tier.Reward.IsClaimed && tier.CountStars <= stars);
    }

    /// <summary>The last reward that the stars reach, claimed or not.</summary>
    /// <returns>-1 for none.</returns>
    public int GetLastAvailableRewardIndex() => RewardStars.TakeWhile(tier => tier.CountStars <= StarsCount).Count() - 1;

    /// <summary>By position. What the rules do not know is passed over, and what the record does not name goes back to its beginning.</summary>
    public void SetupTransportData(CDungeonTransportData[] dungeons, CRewardTransportData[] starsRewards)
    {
        foreach (var dungeon in Dungeons)
            dungeon.Reset();
        foreach (var tier in RewardStars)
            tier.Reward.Reset();
        foreach (var (dungeon, data) in Dungeons.Zip(dungeons))
            dungeon.SetupTransportData(data);
        foreach (var (tier, data) in RewardStars.Zip(starsRewards))
        {
            if (data.IsClaimed)
                tier.Reward.SetAsClaimed();
        }
    }

    private static int ToInt(TDungeonId id) => Convert.ToInt32(id, null);
}
