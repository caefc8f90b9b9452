/*
 * Reports today's play time, which the request hands straight to its base class instead of keeping
 * a property for it.
 */
namespace ServerData;

/// <summary>Tells how long the player has played today.</summary>
public sealed class CTodayPlayTimeHitRequest(long todayPlayTime)
    : CHitRequestTokenBased(EHitId.PlayerTodayPlayTimeRequest, todayPlayTime), IAnsweredBy<CPlayTimeHitResponse>
{
    public CTodayPlayTimeHitRequest() : this(0)
    {
    }
}

/// <summary>
/// Its name lacks the "Today" of the request; IAnsweredBy ties the two together.
/// </summary>
public sealed class CPlayTimeHitResponse() : CHitResponseBase(EHitId.PlayerTodayPlayTimeResponse)
{
    public CPlayTimeHitResponse(EErrorState pError) : this() => Error = pError;
}
