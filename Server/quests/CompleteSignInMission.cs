/*
 * Refuses anonymous players, and for others counts the sign-in as a deed, which Player.Count
 * passes to quests, hero pass and mission.
 */
using ServerData;

namespace Server;

internal sealed class CompleteSignInMission : PlayerHandler<CCompleteSignInProgressionQuestHitRequest>
{
    protected override CHitResponseBase Answer(CCompleteSignInProgressionQuestHitRequest request, Player player)
    {
        Refusal.Unless(!player.IsAnonymous);
        player.Count(CDeeds.SignedIn());
        return new CCompleteSignInProgressionQuestHitResponse();
    }
}
