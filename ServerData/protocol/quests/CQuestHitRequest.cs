/*
 * Claims rewards of finished quests and returns the quest lists, the mission and the accepted
 * records. A single claim is wrapped in a list and takes the same path as a batch.
 */
namespace ServerData;

/// <summary>Takes the rewards of finished quests.</summary>
public sealed class CQuestHitRequest(List<CClaimQuestRewardsHitRecord> records, long todayPlayTime)
    : CMultiHitRequest<CQuestHitRequest, CClaimQuestRewardsHitRecord>(EHitId.ClaimQuestRewardsRequest, records, todayPlayTime), IAnsweredBy<CQuestHitResponse>
{
    public CQuestHitRequest() : this([], 0)
    {
    }

    public CQuestHitRequest(CClaimQuestRewardsHitRecord record, long todayPlayTime) : this([record], todayPlayTime)
    {
    }
}

/// <summary>
/// A quest id means something only within its type: id 3 of one type and id 3 of another are
/// different quests, so compare both.
/// </summary>
public sealed class CClaimQuestRewardsHitRecord(EQuestType questType, int questId, SRewardedVideoInfo rewardedVideoInfo)
{
    public EQuestType QuestType { get; private set; } = questType;

    /// <summary>Belongs to the enumeration of the type.</summary>
    public int QuestId { get; private set; } = questId;

    public SRewardedVideoInfo RewardedVideoInfo { get; private set; } = rewardedVideoInfo;
}

public sealed class CQuestHitResponse(
    CPlayerQuestsTransportData playerQuestTransportData, CTaskTransportData playerMissionTransportData,
    List<CClaimQuestRewardsHitRecord> records)
    : CHitResponseBase(EHitId.ClaimQuestRewardsResponse)
{
    public CQuestHitResponse() : this(null!, null!, null!)
    {
    }

    /// <summary>
    /// All three parts stay null on this path, so check Error before looping over Records or
    /// replacing the known quests.
    /// </summary>
    public CQuestHitResponse(EErrorState pError) : this() => Error = pError;

    /// <summary>
    /// Filled from playerQuestTransportData, which is spelled without the s; a named argument has
    /// to use that spelling.
    /// </summary>
    public CPlayerQuestsTransportData PlayerQuestsTransportData { get; private set; } = playerQuestTransportData;
    public CTaskTransportData PlayerMissionTransportData { get; private set; } = playerMissionTransportData;

    /// <summary>What the server has accepted.</summary>
    public List<CClaimQuestRewardsHitRecord> Records { get; private set; } = records;
}
