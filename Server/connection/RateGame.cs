using ServerData;

namespace Server;

internal sealed class RateGame : PlayerHandler<CReviewScreeningHitRequest>
{
    protected override CHitResponseBase Answer(CReviewScreeningHitRequest request, Player player)
    {
        player.ReviewRating = request.Rating;
        return new CReviewScreeningHitResponse();
    }
}
