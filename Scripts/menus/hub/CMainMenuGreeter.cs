using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// Shows what comes by itself while the player stands in the main menu and looks at no screen, one thing at a time: today's gift,
/// a question about the game, purchases that wait, or an offer now and then.
/// </summary>
public sealed class CMainMenuGreeter : Component
{
    private const float SecondsBeforeFirstPopup = 0.2f;

    private CMainMenuManager menus = null!;
    private CPlayer player = null!;
    private CQrPurchasing purchasing = null!;
    private CAudioController audioController = null!;
    private CQrFirebase firebase = null!;

    /// <summary>After every second look nothing is offered for a while.</summary>
    private int popupCounter;

    private bool IsPlayerBusy => player.Tutorial.IsActive || menus.IsActive();

    private bool CanShowInAppPopup => player.LevelProgress.CanShowInAppPopup;

    protected override void OnStart() => this.Timer(Greet, SecondsBeforeFirstPopup);

    private void Greet()
    {
        if (!IsPlayerBusy && !menus.DailyRewards.IsActive && !menus.DailyRewards.TryAutoShow())
            TryShowPopupsMenu();
    }

    private void TryShowPopupsMenu()
    {
        if (TryShowReview() || TryShowUnclaimedPurchases() || !player.CanShowPopup)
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

    /// <summary>Whatever is shown stands for all that was asked for.</summary>
    private bool TryShowReview()
    {
        var reviews = player.ReviewsState;
        var likesGame = CReviewScreening.IsPositive(player.LastReviewScreeningRating);
        if (!likesGame && reviews.TryGetScreeningRequest(out var placement))
            menus.OpenMenu<CReviewScreening>(EMenuId.ReviewScreening, menu => menu!.Show(placement));
        else if (likesGame && reviews.IsCustomReviewRequested && CCustomReview.CanShow(firebase.RemoteConfig))
            menus.OpenMenu<CCustomReview>(EMenuId.CustomReview);
        else
            return false;

        reviews.ResetRequests();
        audioController.PlayClip(EAudioClipId.Ui_PopUp);
        return true;
    }

    private bool TryShowUnclaimedPurchases()
    {
        if (!player.PlayerPurchases.HasUnclaimedPurchases)
            return false;

        menus.OpenMenu<CClaimPurchasesMenu>(EMenuId.ClaimPurchases);
        return true;
    }

    /// <summary>Of those that may open at the same time the earlier ones come first.</summary>
    private SPopupWrapper[] GetPopups()
    {
        return
        [
            Pack(EPlayerPackId.StarterPackAdvanced1),
            Pack(EPlayerPackId.StarterPackAdvanced2),
            Pack(EPlayerPackId.StarterPackStandard2),
            Pack(EPlayerPackId.StarterPackStandard1),
            Pass(player.BattlePass.HeroPassRewards),
            Pack(EPlayerPackId.PromotionalWeeklyPack),
            Pack(EPlayerPackId.WeeklyPack),
            Pack(EPlayerPackId.MonthlyPack),
            Pass(player.LeaguePassRewards),
            new(0, () => player.NoAdsManager.CanAutoOpenExpiredMenu, menus.OpenExpiredNoAdsStatusMenu),
        ];

        SPopupWrapper Pack(EPlayerPackId id)
        {
            // Starter packs have levels of their own.
            var pack = player.ShopPacksManager.GetPack(id);
            return new(pack.PopupAvailableTime, () => (pack is CStarterPack || CanShowInAppPopup) && pack.CanPurchase(), () => menus.OpenShopPackMenu(id));
        }

        SPopupWrapper Pass(CPassRewards pass) =>
            new(pass.PopupAvailableTime, () => CanShowInAppPopup && pass.CanBePurchased && purchasing.IsInitialized, () => menus.OpenPurchasePremiumPassMenu(pass.PassId));
    }

    /// <summary>In the next frame: the answer that brings a new day tells of its gifts last, and after a lesson another one may begin at once.</summary>
    private IEnumerator ShowNext(Func<bool> tryShow)
    {
        yield return null;
        if (!IsPlayerBusy)
            tryShow();
    }

    private void Ctor(CMainMenuManager menus, CPlayer player, CQrPurchasing purchasing, CAudioController audioController, CQrFirebase firebase)
    {
        (this.menus, this.player, this.purchasing, this.audioController, this.firebase) = (menus, player, purchasing, audioController, firebase);
        Listen(menus.OnIdle, Greet);
        Listen(menus.DailyRewards.OnMenuClosed, Greet);
        Listen(player.OnMidnightTimeRefresh, () => Run(ShowNext(menus.DailyRewards.TryAutoShow)));
        Listen(player.Tutorial.OnTutorialActiveChanged, _ => Run(ShowNext(TryShowReview)));
    }

    /// <param name="AvailableAt">In unix seconds.</param>
    private readonly record struct SPopupWrapper(long AvailableAt, Func<bool> CanOpen, Action OpenPopup);
}
