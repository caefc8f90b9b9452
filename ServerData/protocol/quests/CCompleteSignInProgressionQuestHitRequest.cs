/*
 * Finishes the sign-in mission with a request that carries only the play time. The response adds
 * nothing to its base, so the outcome is read from Error and no new mission comes with it.
 */
namespace ServerData;

/// <summary>Finishes the mission to sign in.</summary>
public sealed class CCompleteSignInProgressionQuestHitRequest(long todayPlayTime)
    : CHitRequestTokenBased(EHitId.SignInProgressionQuestRequest, todayPlayTime), IAnsweredBy<CCompleteSignInProgressionQuestHitResponse>
{
    public CCompleteSignInProgressionQuestHitRequest() : this(0)
    {
    }
}

public sealed class CCompleteSignInProgressionQuestHitResponse()
    : CHitResponseBase(EHitId.SignInProgressionQuestResponse)
{
    public CCompleteSignInProgressionQuestHitResponse(EErrorState pError) : this() => Error = pError;
}
