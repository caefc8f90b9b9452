using ServerData;
using static ServerData.CDailyRewardsConfig;

namespace Client;

/// <summary>How many days the player has come back for a reward. One can be taken each day, in UTC.</summary>
public sealed class CPlayerDailyRewards(CPlayer player)
{
    public const ECampaignDifficultyId StartFromDifficulty = ECampaignDifficultyId.Normal;
    public const ECampaignChapterId StartFromChapter = ECampaignChapterId.Chapter1;
    public const int StartFromStage = 5;

    /// <summary>The number of the day; 0 before the first.</summary>
    public int LastDailyRewardClaimed { get; private set; }

    public DateTime LastDailyRewardClaimedDate { get; private set; }

    public bool HasClaimedDailyRewardToday => LastDailyRewardClaimedDate.Date == CTime.GetTime().Date;

    /// <summary>The player has come far enough in the campaign.</summary>
    public bool IsUnlock =>
        player.GameModes.Campaign.GetDifficulty(StartFromDifficulty)!.Chapters.Get(StartFromChapter).Stages[StartFromStage].IsCompleted;

    /// <summary>
    /// The rewards that the player follows. They stay for the rest of the day on which the last of them was taken, and for good after
    /// the very last.
    /// </summary>
    public SDailyRewardsSequence CurrentSequence
    {
        get
        {
            var all = CGameValuesConfig.DailyRewards;
            if (!all.TryGetDailyRewardsSequence(HasClaimedDailyRewardToday ? LastDailyRewardClaimed : LastDailyRewardClaimed + 1, out var sequence))
                all.TryGetDailyRewardsSequence(Math.Max(LastDailyRewardClaimed, 1), out sequence);
            return sequence;
        }
    }

    public void SetupTransportData(int lastDailyRewardClaimed, DateTime lastDailyRewardClaimedDate) =>
        (LastDailyRewardClaimed, LastDailyRewardClaimedDate) = (lastDailyRewardClaimed, lastDailyRewardClaimedDate);

    public void SetDailyRewardClaimed() => SetupTransportData(LastDailyRewardClaimed + 1, CTime.GetTime().Date);

    /// <summary>The rewards among which the next one is.</summary>
    public bool TryGetNextClaimableDailyReward(out SDailyRewardsSequence sequence)
    {
        sequence = default;
        return IsUnlock && CGameValuesConfig.DailyRewards.TryGetDailyRewardsSequence(LastDailyRewardClaimed + 1, out sequence);
    }
}
