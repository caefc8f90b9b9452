/*
 * Claims the reward of a finished league and brings back all that follows from it in one answer:
 * the respect earned, the new league and the pass rewards. The request carries only the play time.
 */
namespace ServerData;

/// <summary>Takes the reward of the league that has ended, and moves on to the next.</summary>
public sealed class CGetLeagueRewardRequest(long todayPlayTime)
    : CHitRequestTokenBased(EHitId.GetLeagueRewardRequest, todayPlayTime), IAnsweredBy<CGetLeagueRewardResponse>
{
    public CGetLeagueRewardRequest() : this(0)
    {
    }
}

public sealed class CGetLeagueRewardResponse(
    int finalRespectReward, CLeagueTransportData newLeague, CPassRewardsTransportData leaguePassRewards)
    : CHitResponseBase(EHitId.GetLeagueRewardResponse)
{
    /// <summary>
    /// With this constructor both the league and the pass rewards are null, and the respect is 0.
    /// </summary>
    public CGetLeagueRewardResponse() : this(0, null!, null!)
    {
    }

    public int FinalRespectReward { get; private set; } = finalRespectReward;
    public CLeagueTransportData NewLeague { get; private set; } = newLeague;
    public CPassRewardsTransportData LeaguePassRewards { get; private set; } = leaguePassRewards;
}
