/*
 * Claims star rewards of game modes and carries the answer. The request hands its records to the
 * multi-hit base, so several claims can travel under one hit id. The response brings back a
 * currency, perhaps a hero, and the completed records.
 */
namespace ServerData;

/// <summary>Takes what a game mode gives for its stars.</summary>
public sealed class CClaimGameModeStarsRewardHitRequest(List<CClaimGameModeRewardHitRecord> records, long todayPlayTime)
    : CMultiHitRequest<CClaimGameModeStarsRewardHitRequest, CClaimGameModeRewardHitRecord>(EHitId.ClaimGameModeRewardRequest, records, todayPlayTime), IAnsweredBy<CClaimGameModeStarsRewardHitResponse>
{
    public CClaimGameModeStarsRewardHitRequest() : this([], 0)
    {
    }

    public CClaimGameModeStarsRewardHitRequest(CClaimGameModeRewardHitRecord record, long todayPlayTime) : this([record], todayPlayTime)
    {
    }
}

/// <summary>
/// The index alone does not name a reward, since each campaign difficulty keeps its own
/// StarsRewards array; the mode and the difficulty are needed too.
/// </summary>
public sealed class CClaimGameModeRewardHitRecord(EGameMode gameMode, ECampaignDifficultyId difficultyId, int rewardIndex)
{
    public EGameMode GameMode { get; private set; } = gameMode;
    public ECampaignDifficultyId DifficultyId { get; private set; } = difficultyId;
    public int RewardIndex { get; private set; } = rewardIndex;
}

public sealed class CClaimGameModeStarsRewardHitResponse(
    SCurrency generatedRandomIngot, CHeroTransportData? generatedHero,
    List<CClaimGameModeRewardHitRecord> completeRecords)
    : CHitResponseBase(EHitId.ClaimGameModeRewardResponse)
{
    /// <summary>
    /// The null! only quiets the compiler: CompleteRecords really is null until it is set, also
    /// after the error constructor, which chains through this one.
    /// </summary>
    public CClaimGameModeStarsRewardHitResponse() : this(default, null, null!)
    {
    }

    public CClaimGameModeStarsRewardHitResponse(EErrorState pError) : this() => Error = pError;

    public SCurrency GeneratedRandomIngot { get; private set; } = generatedRandomIngot;
    public CHeroTransportData? GeneratedHero { get; private set; } = generatedHero;
    public List<CClaimGameModeRewardHitRecord> CompleteRecords { get; private set; } = completeRecords;
}
