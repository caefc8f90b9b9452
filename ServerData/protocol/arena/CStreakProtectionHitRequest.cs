/*
 * Pairs the chosen way of paying with a response that adds no fields to its base, so a failure
 * shows only in Error.
 */
namespace ServerData;

/// <summary>Buys back the win streak that the last defeat has ended.</summary>
public sealed class CStreakProtectionHitRequest(EStreakProtectionTypePayment typePayment, long todayPlayTime)
    : CHitRequestTokenBased(EHitId.StreakProtectionRequest, todayPlayTime), IAnsweredBy<CStreakProtectionHitResponse>
{
    /// <summary>
    /// TypePayment starts as None, the enum's value 0.
    /// </summary>
    public CStreakProtectionHitRequest() : this(default, 0)
    {
    }

    public EStreakProtectionTypePayment TypePayment { get; private set; } = typePayment;
}

public sealed class CStreakProtectionHitResponse() : CHitResponseBase(EHitId.StreakProtectionResponse)
{
    public CStreakProtectionHitResponse(EErrorState pError) : this() => Error = pError;
}
