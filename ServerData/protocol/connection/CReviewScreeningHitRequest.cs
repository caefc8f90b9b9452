/*
 * Sends a rating to the server, which answers with no data of its own beyond a possible Error.
 */
namespace ServerData;

/// <summary>Tells how the player rates the game.</summary>
public sealed class CReviewScreeningHitRequest(int rating, long todayPlayTime)
    : CHitRequestTokenBased(EHitId.ReviewScreeningRequest, todayPlayTime), IAnsweredBy<CReviewScreeningHitResponse>
{
    public CReviewScreeningHitRequest() : this(0, 0)
    {
    }

    /// <summary>
    /// Stored as given, with no check of its range; the parameterless constructor leaves 0.
    /// </summary>
    public int Rating { get; private set; } = rating;
}

public sealed class CReviewScreeningHitResponse() : CHitResponseBase(EHitId.ReviewScreeningResponse)
{
    public CReviewScreeningHitResponse(EErrorState pError) : this() => Error = pError;
}
