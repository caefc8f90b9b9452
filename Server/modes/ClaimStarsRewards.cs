/*
 * Claims star rewards record by record through Stages.ClaimStars, which makes the checks and pays,
 * and answers with the currency and heroes of the joined gains.
 */
using ServerData;

namespace Server;

/// <summary>What all stars of a game mode together give.</summary>
internal sealed class ClaimStarsRewards : PlayerHandler<CClaimGameModeStarsRewardHitRequest>
{
    protected override CHitResponseBase Answer(CClaimGameModeStarsRewardHitRequest request, Player player)
    {
        var gain = default(Gain);
        foreach (var record in request.Records)
            gain = gain.And(player.Stages.ClaimStars(record.GameMode, record.DifficultyId, record.RewardIndex));
        return new CClaimGameModeStarsRewardHitResponse(gain.Currency, gain.Hero, request.Records);
    }
}
