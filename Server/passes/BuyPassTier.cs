/*
 * Hands the purchase of a tier to BuyTier of the pass that the reward id selects.
 */
using ServerData;

namespace Server;

internal sealed class BuyPassTier : PlayerHandler<CUnlockPassRewardsSlotRequest>
{
    protected override CHitResponseBase Answer(CUnlockPassRewardsSlotRequest request, Player player)
    {
        player.PassOf(request.RewardId).BuyTier(request.SlotIndex);
        return new CUnlockPassRewardsSlotResponse();
    }
}
