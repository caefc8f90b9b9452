/*
 * Claims hero pass quests one by one through HeroPass.Claim, which refuses or pays, and answers
 * with the currency of all gains joined.
 */
using ServerData;

namespace Server;

internal sealed class ClaimHeroPassQuests : PlayerHandler<CClaimHeroPassQuestRewardsRequest>
{
    protected override CHitResponseBase Answer(CClaimHeroPassQuestRewardsRequest request, Player player)
    {
        var gain = default(Gain);
        foreach (var record in request.Records)
            gain = gain.And(player.HeroPass.Claim(record));
        return new CClaimHeroPassQuestRewardsResponse(request.Records, gain.Currency);
    }
}
