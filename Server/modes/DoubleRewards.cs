using ServerData;

namespace Server;

/// <summary>Gives what the last fight has given once more, for watching a video.</summary>
internal sealed class DoubleRewards : PlayerHandler<CDoubleFightRewardsHitRequest>
{
    protected override CHitResponseBase Answer(CDoubleFightRewardsHitRequest request, Player player)
    {
        var hasNoAdverts = player.Shop.EndOfNoAds > player.Now.Seconds;
        Refusal.Unless(player.Level >= (hasNoAdverts ? CPlayerLevelConfig.NoAdsDoubleFightRewardUnlockedPlayerLevel : CPlayerLevelConfig.DoubleFightRewardUnlockedPlayerLevel));
        var rewards = player.Fights.LastRewards ?? throw new Refusal("There is nothing to double");
        player.Fights.LastRewards = null;
        player.Fights.Give(rewards);
        player.Count(CDeeds.VideoWatched());
        return new CDoubleFightRewardsHitResponse(player.Fights.RewardsSeed = Seeds.New());
    }
}
