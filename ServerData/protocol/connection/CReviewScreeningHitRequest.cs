namespace ServerData;

/// <summary>Tells how the player rates the game.</summary>
public sealed class CReviewScreeningHitRequest(int rating, long todayPlayTime)
    : CHitRequestTokenBased(EHitId.ReviewScreeningRequest, todayPlayTime)
{
    public int Rating { get; private set; } = rating;
}

public sealed class CReviewScreeningHitResponse() : CHitResponseBase(EHitId.ReviewScreeningResponse);
