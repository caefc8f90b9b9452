/*
 * Asks for the last rewards again and answers with a seed, not with the rewards themselves. The
 * request names only the game mode, without a stage or a fight, so the receiver has to know which
 * fight was the last.
 */
namespace ServerData;

/// <summary>Asks for the rewards of the last fight once more.</summary>
public sealed class CDoubleFightRewardsHitRequest(EGameMode gameMode, bool isNoAdsActive, long todayPlayTime)
    : CHitRequestTokenBased(EHitId.DoubleFightRewardsRequest, todayPlayTime), IAnsweredBy<CDoubleFightRewardsHitResponse>
{
    public CDoubleFightRewardsHitRequest() : this(default, false, 0)
    {
    }

    public EGameMode GameMode { get; private set; } = gameMode;
    public bool IsNoAdsActive { get; private set; } = isNoAdsActive;
}

public sealed class CDoubleFightRewardsHitResponse(int stageRewardsGenerationSeed)
    : CHitResponseBase(EHitId.DoubleFightRewardsResponse)
{
    public CDoubleFightRewardsHitResponse() : this(0)
    {
    }

    /// <summary>
    /// The seed stays 0 on this path, so check Error before taking it over.
    /// </summary>
    public CDoubleFightRewardsHitResponse(EErrorState pError) : this() => Error = pError;

    /// <summary>For the rewards of the next fight.</summary>
    public int StageRewardsGenerationSeed { get; private set; } = stageRewardsGenerationSeed;
}
