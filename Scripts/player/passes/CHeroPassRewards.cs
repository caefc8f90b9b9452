using ServerData;

namespace Client;

/// <summary>The reward track of the hero pass.</summary>
public sealed class CHeroPassRewards(CPlayer player, IReward.Factory rewardFactory)
    : CPassRewards(CGameValuesConfig.BattlePassConfig.HeroPassRewards, player, rewardFactory)
{
    public override EPassRewardId PassId => EPassRewardId.HeroPass;

    /// <summary>Until the next season begins, nothing is for sale: that season would take it away again.</summary>
    public override bool CanBePurchased =>
        base.CanBePurchased && Player.LevelProgress.IsHeroPassUnlocked && Player.HeroPassSeason.GetRemainingTimeToRefreshIsSeconds() > 0;

    protected override bool CanSendDataToNotifications => false;

    public override int GetPassDay() =>
        CSeasonsConfig.HERO_PASS_SEASON_DURATION_IN_DAYS - (int)(Player.HeroPassSeason.GetRemainingTimeToRefreshIsSeconds() / CTime.SecondsPerDay);

    public override void SetupTransportData(CPassRewardsTransportData data)
    {
        base.SetupTransportData(data);
        if (data?.IsRefreshRewards == true)
            Player.NoticeMarkerController.ShowMarker(EMenuMarkerId.HeroPassRewardsRefreshed);
    }
}
