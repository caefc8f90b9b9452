/*
 * Claims the requested quests in the order given, then answers with the quests and the mission as
 * they stand afterwards.
 */
using ServerData;

namespace Server;

internal sealed class ClaimQuests : PlayerHandler<CQuestHitRequest>
{
    protected override CHitResponseBase Answer(CQuestHitRequest request, Player player)
    {
        foreach (var record in request.Records)
            player.Quests.Claim(record);
        return new CQuestHitResponse(player.Quests.ToRecord(), player.Mission.ToRecord(), request.Records);
    }
}
