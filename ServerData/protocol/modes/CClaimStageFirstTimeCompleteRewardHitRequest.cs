/*
 * Claims the gifts for the first completion of a stage, alone or several in one request. A record
 * spells out the path to one gift: mode, dungeon or chapter, stage and reward index. The response
 * adds no payload to its base, so the outcome is read from Error.
 */
namespace ServerData;

/// <summary>Takes what a stage gives for the first victory.</summary>
public sealed class CClaimStageFirstTimeCompleteRewardHitRequest(List<CClaimStageFirstTimeCompleteRewardHitRecord> records, long todayPlayTime)
    : CMultiHitRequest<CClaimStageFirstTimeCompleteRewardHitRequest, CClaimStageFirstTimeCompleteRewardHitRecord>(
        EHitId.ClaimStageFirstTimeRewardRequest, records, todayPlayTime), IAnsweredBy<CClaimStageFirstTimeCompleteRewardHitResponse>
{
    public CClaimStageFirstTimeCompleteRewardHitRequest() : this([], 0)
    {
    }

    /// <summary>
    /// Wraps the one record in a new list, so a single claim has the same form and hit id as a
    /// batch.
    /// </summary>
    public CClaimStageFirstTimeCompleteRewardHitRequest(CClaimStageFirstTimeCompleteRewardHitRecord record, long todayPlayTime)
        : this([record], todayPlayTime)
    {
    }
}

public sealed class CClaimStageFirstTimeCompleteRewardHitRecord(
    EGameMode gameMode, EItemDungeonId itemDungeonId, ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId,
    int stageNumber, int rewardIndex)
{
    public EGameMode GameMode { get; private set; } = gameMode;
    public EItemDungeonId ItemDungeonId { get; private set; } = itemDungeonId;
    public ECampaignDifficultyId DifficultyId { get; private set; } = difficultyId;
    public ECampaignChapterId ChapterId { get; private set; } = chapterId;
    public int StageNumber { get; private set; } = stageNumber;
    /// <summary>
    /// Picks one gift of the stage, which can have several: CStageTransportData.Rewards holds one
    /// entry for each.
    /// </summary>
    public int RewardIndex { get; private set; } = rewardIndex;
}

public sealed class CClaimStageFirstTimeCompleteRewardHitResponse()
    : CHitResponseBase(EHitId.ClaimStageFirstTimeRewardResponse)
{
    public CClaimStageFirstTimeCompleteRewardHitResponse(EErrorState pError) : this() => Error = pError;
}
