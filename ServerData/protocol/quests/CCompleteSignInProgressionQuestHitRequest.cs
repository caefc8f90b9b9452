namespace ServerData;

/// <summary>Finishes the mission to sign in.</summary>
public sealed class CCompleteSignInProgressionQuestHitRequest(long todayPlayTime)
    : CHitRequestTokenBased(EHitId.SignInProgressionQuestRequest, todayPlayTime);

public sealed class CCompleteSignInProgressionQuestHitResponse()
    : CHitResponseBase(EHitId.SignInProgressionQuestResponse);
