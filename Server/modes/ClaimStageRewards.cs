/*
 * Pays the first-victory rewards that the request names, record by record, and refuses one whose
 * stage has no result or whose index is already claimed.
 */
using ServerData;

namespace Server;

/// <summary>What the first victory on a stage gives.</summary>
internal sealed class ClaimStageRewards : PlayerHandler<CClaimStageFirstTimeCompleteRewardHitRequest>
{
    protected override CHitResponseBase Answer(CClaimStageFirstTimeCompleteRewardHitRequest request, Player player)
    {
        foreach (var record in request.Records)
        {
            var place = new StagePlace(
                record.GameMode, record.ItemDungeonId, record.DifficultyId, record.ChapterId, ETutorialChapterId.None, record.StageNumber);
            // Add returns false for an index already in the set, so a repeat within one request is
            // refused too.
            Refusal.Unless(player.Stages.ResultOf(place) is { } result && result.ClaimedRewards.Add(record.RewardIndex));
            player.Receive(place.Rules.FirstTimeCompleteRewards[record.RewardIndex]);
        }
        return new CClaimStageFirstTimeCompleteRewardHitResponse();
    }
}
