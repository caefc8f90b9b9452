using ServerData;

namespace Server;

/// <summary>
/// Gives what the last fight has given once more, for watching a video. From which level on is set from afar, so only the game knows it.
/// </summary>
internal sealed class DoubleRewards : PlayerHandler<CDoubleFightRewardsHitRequest>
{
    protected override CHitResponseBase Answer(CDoubleFightRewardsHitRequest request, Player player)
    {
        var rewards = player.Fights.LastRewards ?? throw new Refusal("There is nothing to double");
        player.Fights.LastRewards = null;
        player.Fights.Give(rewards);
        player.Count(CDeeds.VideoWatched());
        return new CDoubleFightRewardsHitResponse(player.Fights.RewardsSeed = Seeds.New());
    }
}
