/*
 * Takes the requested step of the treasure map and gives the player its reward.
 */
using ServerData;

namespace Server;

internal sealed class FollowTreasureMap : PlayerHandler<CTreasureMapHitRequest>
{
    protected override CHitResponseBase Answer(CTreasureMapHitRequest request, Player player)
    {
        var gain = player.Receive(player.TreasureMap.Take(request.RewardIndex).Reward);
        // Read after Take, so that the step which ends the map is the one that counts the journey
        // as finished.
        if (player.TreasureMap.IsFinished)
            player.Count(CDeeds.TreasureJourneyFinished());
        return new CTreasureMapHitResponse(gain.Currency, gain.Hero);
    }
}
