/*
 * Shows how much gold a daily video brings and how many videos are left, and pays out after one is
 * watched. RefreshStatus redraws the card from the player's data; CTraderMenu calls it once opened
 * and at a new day, and ClaimDailyVideoReward calls it after a payout. A payout also refreshes the
 * menu around the card.
 */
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

    /// <summary>Until there are videos again.</summary>
    [Authored] private CRefreshTimeCounter refreshTimeCounter = null!;

    private int RemainingAds => player.PlayerCurrencies.RemainingAds(VideoPlacement);

    public void RefreshStatus()
    {
        Object.SetActive(player.LevelProgress.CanClaimTraderRewardedVideoReward);
        // The condition is a function that reads RemainingAds anew, so the button does not keep an
        // old count.
        claimButton.Init(VideoPlacement, () => RemainingAds > 0, ClaimDailyVideoReward);
        claimButton.Refresh();
        var rules = CGameValuesConfig.TraderOffersConfig;
        amountText.Text = CFormatter.GetNumberShort(rules.VideoRewardCurrency.Currency.Value);
        countAdsText.Text = translation.GetText("TraderMenu.VideosLeft", RemainingAds, rules.VideoRewardPrice.MaxAdsPerDay);
        countAdsText.Enabled = RemainingAds > 0;
        // At 0 left the count above is switched off and this condition turns true, so the time to
        // midnight can stand in for it.
        refreshTimeCounter.Init("RefreshTime", CShopMenu.GetTimeToMidnight, () => RemainingAds == 0);
    }

    public void ClaimDailyVideoReward()
    {
        deals.ClaimVideoGold(amountText.Transform);
        RefreshStatus();
        // The gold may now cover prices that it did not before. Refresh does not touch this card,
        // so RefreshStatus is needed as well.
        rootMenu.Refresh();
    }

    private void Ctor(CPlayer player, CTraderDeals deals, CQrTranslation translation)
    {
        this.player = player;
        this.deals = deals;
        this.translation = translation;
    }
}
