using ServerData;

namespace Client;

/// <summary>The premium rewards of a pass. The greater grade brings more at once, for instance points for the pass itself.</summary>
public sealed class CPassPremiumReward(ServerData.CPassPremiumReward serverReward, IReward.Factory rewardFactory, CAnalytics analytics) : IReward
{
    /// <summary>Empty for the simple grade.</summary>
    public IReward[] ExtraRewards { get; } = serverReward.IsExtraPremium ? Array.ConvertAll(RulesOf(serverReward.PassId).GetExtraPremiumRewards(), rewardFactory.Create) : [];

    public void Claim(CPlayer player, CAnalytics.ECurrencyChangedSource claimLocation, Action? onComplete)
    {
        // Points count for quests that only owners can do, so the pass comes first.
        if (serverReward.PassId == EPassRewardId.HeroPass)
            player.BattlePass.UnlockPremium(serverReward.IsExtraPremium);
        else
            player.LeaguePassRewards.UnlockPremium(serverReward.IsExtraPremium);
        foreach (var reward in ExtraRewards)
            reward.Claim(player, CAnalytics.ECurrencyChangedSource.HeroPassRewards, null);

        analytics.PurchasePassPremium(serverReward.PassId, serverReward.IsExtraPremium);
        onComplete?.Invoke();
    }

    private static CPassRewardsConfig RulesOf(EPassRewardId pass) =>
        pass == EPassRewardId.HeroPass ? CGameValuesConfig.BattlePassConfig.HeroPassRewards : CGameValuesConfig.LeaguePassRewards;
}
