/*
 * Keeps the player's rating of the game. Only -1 and 1 to 5 are accepted; 0 or 6 is refused before
 * anything changes.
 */
using ServerData;

namespace Server;

internal sealed class RateGame : PlayerHandler<CReviewScreeningHitRequest>
{
    protected override CHitResponseBase Answer(CReviewScreeningHitRequest request, Player player)
    {
        Refusal.Unless(request.Rating is -1 or (>= 1 and <= 5));
        player.ReviewRating = request.Rating;
        return new CReviewScreeningHitResponse();
    }
}
