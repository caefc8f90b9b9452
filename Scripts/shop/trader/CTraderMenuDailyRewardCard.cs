using Engine;
using ServerData;

namespace Client;

/// <summary>Gold for a video, several times a day.</summary>
public sealed class CTraderMenuDailyRewardCard : Component
{
    private const ERewardedVideoPlacement VideoPlacement = ERewardedVideoPlacement.TraderDailyVideoReward;

    private CPlayer player = null!;
    private CTraderDeals deals = null!;
    private CQrTranslation translation = null!;

    [Authored] private CTraderMenu rootMenu = null!;
    [Authored] private CRewardedVideoButton claimButton = null!;
    [Authored] private Label amountText = null!;
    [Authored] private Label countAdsText = null!;

    public void RefreshStatus()
    {
        Object.SetActive(player.LevelProgress.CanClaimTraderRewardedVideoReward);
        claimButton.Init(VideoPlacement, () => player.PlayerCurrencies.RemainingAds(VideoPlacement) > 0, ClaimDailyVideoReward);
        claimButton.Refresh();
        var rules = CGameValuesConfig.TraderOffersConfig;
        amountText.Text = CFormatter.GetNumber(rules.VideoRewardCurrency.Currency.Value, "N0");
        countAdsText.Text = translation.GetText("TraderMenu.VideosLeft", player.PlayerCurrencies.RemainingAds(VideoPlacement), rules.VideoRewardPrice.MaxAdsPerDay);
    }

    public void ClaimDailyVideoReward()
    {
        deals.ClaimVideoGold(amountText.Transform);
        RefreshStatus();
        rootMenu.Refresh();
    }

    private void Ctor(CPlayer player, CTraderDeals deals, CQrTranslation translation)
    {
        this.player = player;
        this.deals = deals;
        this.translation = translation;
    }
}
