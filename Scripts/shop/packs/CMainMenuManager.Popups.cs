using ServerData;

namespace Client;

/// <summary>What greets the player in the main menu: purchases that wait, or one offer now and then.</summary>
public partial class CMainMenuManager
{
    /// <summary>After every second look nothing is offered for a while.</summary>
    private int popupCounter;

    private bool CanShowInAppPopup => player.LevelProgress.Level >= CPlayerLevelConfig.InAppPopupLevel;

    public void TryShowPopupsMenu()
    {
        if (player.Tutorial.IsActive || IsActive() || TryShowReview() || TryShowUnclaimedPurchases() || !player.CanShowPopup)
            return;

        // The first one that can be sold holds back all others, also when it was shown just now.
        var next = GetPopups().OrderBy(popup => popup.AvailableAt).FirstOrDefault(popup => popup.CanOpen());
        if (next.CanOpen != null && next.AvailableAt <= CTime.UnixTimestamp())
            next.OpenPopup();

        if (popupCounter++ % 2 == 0)
            return;
        popupCounter = 0;
        player.DepletePopupTimer();
    }

    public bool TryShowUnclaimedPurchases()
    {
        if (!player.PlayerPurchases.HasUnclaimedPurchases)
            return false;

        Open<CClaimPurchasesMenu>(EMenuId.ClaimPurchases, closeCurrent: true);
        return true;
    }

    /// <summary>Of those that may open at the same time the earlier ones come first.</summary>
    private SPopupWrapper[] GetPopups()
    {
        var (heroPass, leaguePass) = (player.BattlePass.HeroPassRewards, player.LeaguePassRewards);
        return
        [
            Pack(EPlayerPackId.StarterPackAdvanced1),
            Pack(EPlayerPackId.StarterPackAdvanced2),
            Pack(EPlayerPackId.StarterPackStandard2),
            Pack(EPlayerPackId.StarterPackStandard1),
            Pass(EPassRewardId.HeroPass, heroPass),
            Pack(EPlayerPackId.PromotionalWeeklyPack),
            Pack(EPlayerPackId.WeeklyPack),
            Pack(EPlayerPackId.MonthlyPack),
            Pass(EPassRewardId.LeaguePass, leaguePass),
            new(0, () => player.NoAdsManager.CanAutoOpenExpiredMenu, OpenExpiredNoAdsStatusMenu),
        ];

        SPopupWrapper Pack(EPlayerPackId id)
        {
            // Starter packs have levels of their own.
            var pack = player.ShopPacksManager.GetPack(id);
            return new(pack.PopupAvailableTime, () => (pack is CStarterPack || CanShowInAppPopup) && pack.CanPurchase(), () => OpenShopPackMenu(id));
        }

        SPopupWrapper Pass(EPassRewardId id, CPassRewards pass) =>
            new(pass.PopupAvailableTime, () => CanShowInAppPopup && pass.CanBePurchased && purchasing.IsInitialized, () => OpenPurchasePremiumPassMenu(id));
    }

    partial void OnIdle()
    {
        if (!dailyRewards.IsActive && !TryShowDailyRewards())
            TryShowPopupsMenu();
    }

    /// <param name="AvailableAt">In unix seconds.</param>
    private readonly record struct SPopupWrapper(long AvailableAt, Func<bool> CanOpen, Action OpenPopup);
}
