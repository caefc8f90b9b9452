/*
 * Reports a finished fight and brings back what it changed: the mission, perhaps the league, and a
 * new seed. The request wraps the whole result in one object and adds a flag for a resend.
 */
namespace ServerData;

/// <summary>Reports how a fight went.</summary>
public sealed class CEndFightHitRequest(CFightResultInfoTransportData fightResultInfo, bool isRetry, long todayPlayTime)
    : CHitRequestTokenBased(EHitId.EndFightRequest, todayPlayTime), IAnsweredBy<CEndFightHitResponse>
{
    /// <summary>
    /// FightResultInfo is null until it is set, despite its non-nullable type.
    /// </summary>
    public CEndFightHitRequest() : this(null!, false, 0)
    {
    }

    public CFightResultInfoTransportData FightResultInfo { get; private set; } = fightResultInfo;

    /// <summary>The same result has been sent before and brought no answer.</summary>
    public bool IsRetry { get; private set; } = isRetry;
}

public sealed class CEndFightHitResponse(
    CTaskTransportData playerMissionTransportData, CLeagueTransportData? leagueTransportData,
    int newStageRewardsGenerationSeed)
    : CHitResponseBase(EHitId.EndFightResponse)
{
    public CEndFightHitResponse() : this(null!, null, 0)
    {
    }

    /// <summary>
    /// Leaves the mission null and the seed 0, so neither may replace known state when the answer
    /// is an error.
    /// </summary>
    public CEndFightHitResponse(EErrorState pError) : this() => Error = pError;

    public CTaskTransportData PlayerMissionTransportData { get; private set; } = playerMissionTransportData;
    /// <summary>
    /// Null is a legal value here, unlike for the mission, so test it before use.
    /// </summary>
    public CLeagueTransportData? LeagueTransportData { get; private set; } = leagueTransportData;

    /// <summary>For the rewards of the next fight.</summary>
    public int NewStageRewardsGenerationSeed { get; private set; } = newStageRewardsGenerationSeed;
}
