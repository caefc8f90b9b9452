using Engine;
using ServerData;
using static Client.CAnalytics;

namespace Client;

/// <summary>Takes the gifts for first victories and for stars. The player has them at once, and the server hears of it.</summary>
public sealed class CStageRewardClaimer(CPlayer player, CServerHits serverHits, CPlayTimeCounter playTimeCounter, CAnalytics analytics)
{
    private long TodayPlayTime => playTimeCounter.GetTotalPlayTimeSeconds();

    /// <param name="rewardIndex">Among the gifts for the first victory.</param>
    /// <param name="from">Where it flies from.</param>
    public bool TryClaim(CFixedStage stage, int rewardIndex, Transform? from)
    {
        var reward = stage.FirstTimeCompleteRewards[rewardIndex];
        if (!stage.IsCompleted || reward.IsClaimed)
            return false;

        var record = stage is CCampaignStage { CampaignChapter: var chapter }
            ? new CClaimStageFirstTimeCompleteRewardHitRecord(EGameMode.Campaign, default, chapter.Difficulty.Id, chapter.Id, stage.Index, rewardIndex)
            : new CClaimStageFirstTimeCompleteRewardHitRecord(EGameMode.ItemDungeons, ((CDungeonStage)stage).ItemDungeon.Id, default, default, stage.Index, rewardIndex);
        var source = stage is CCampaignStage ? ECurrencyChangedSource.CampaignProgressReward : ECurrencyChangedSource.ItemDungeonsProgressReward;
        reward.Claim(player, source, from, null);
        serverHits.Hit<CClaimStageFirstTimeCompleteRewardHitRequest, CClaimStageFirstTimeCompleteRewardHitResponse>(new(record, TodayPlayTime))
            .SuccessCallback(_ => analytics.ProgressRewardClaimed(record.GameMode, record.ItemDungeonId, record.DifficultyId, record.ChapterId, record.StageNumber))
            .Go();
        return true;
    }

    /// <param name="difficulty">None for the dungeons, whose stars count together.</param>
    /// <param name="tierIndex">Among the rewards for stars.</param>
    /// <param name="from">Where it flies from.</param>
    public bool TryClaimStars(CCampaignDifficulty? difficulty, int tierIndex, Transform? from)
    {
        var dungeons = player.GameModes.ItemDungeons.Dungeons;
        var (tiers, stars) = difficulty == null ? (dungeons.RewardStars, dungeons.StarsCount) : (difficulty.Chapters.RewardStars, difficulty.Chapters.StarsCount);
        var tier = tiers[tierIndex];
        if (tier.CountStars > stars || tier.Reward.IsClaimed)
            return false;

        var record = difficulty == null
            ? new CClaimGameModeRewardHitRecord(EGameMode.ItemDungeons, default, tierIndex)
            : new CClaimGameModeRewardHitRecord(EGameMode.Campaign, difficulty.Id, tierIndex);
        tier.Reward.Claim(player, difficulty == null ? ECurrencyChangedSource.ItemDungeonsStarsReward : ECurrencyChangedSource.CampaignStarsReward, from, null);
        serverHits.Hit<CClaimGameModeStarsRewardHitRequest, CClaimGameModeStarsRewardHitResponse>(new(record, TodayPlayTime))
            .SuccessCallback(ReportStars)
            .Go();
        return true;
    }

    /// <summary>Of claims that travel as one only the last one hears of it, so this looks at all of them.</summary>
    private void ReportStars(CClaimGameModeStarsRewardHitResponse response)
    {
        foreach (var record in response.CompleteRecords)
        {
            var tiers = record.GameMode == EGameMode.Campaign
                ? player.GameModes.Campaign.GetDifficulty(record.DifficultyId)!.Chapters.RewardStars
                : player.GameModes.ItemDungeons.Dungeons.RewardStars;
            analytics.StarsRewardClaimed(record.GameMode, record.DifficultyId, tiers[record.RewardIndex].CountStars);
        }
    }
}
