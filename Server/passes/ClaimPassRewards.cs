/*
 * Claims pass rewards record by record, looking up the pass each time, so one request can span
 * several passes.
 */
using ServerData;

namespace Server;

internal sealed class ClaimPassRewards : PlayerHandler<CClaimPassRewardRequest>
{
    protected override CHitResponseBase Answer(CClaimPassRewardRequest request, Player player)
    {
        foreach (var record in request.Records)
            player.PassOf(record.PassRewardId).Claim(record);
        return new CClaimPassRewardResponse(request.Records);
    }
}
