using ServerData;

namespace Client;

/// <summary>The reward track of the hero pass.</summary>
public sealed class CHeroPassRewards(CPlayer player, IReward.Factory rewardFactory)
    : CPassRewards(CGameValuesConfig.BattlePassConfig.HeroPassRewards, player, rewardFactory)
{
    public override EPassRewardId PassId => EPassRewardId.HeroPass;
    public override bool CanBePurchased => base.CanBePurchased && Player.LevelProgress.IsHeroPassUnlocked;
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
