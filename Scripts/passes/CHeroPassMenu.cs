/*
 * Runs a menu of two tabs, rewards and quests, and keeps it in step with the player's data. Init
 * gives the markers their conditions and MenuOpenStart draws the quests. While the menu is open,
 * OnUpdate compares the shown fields, which hold what was last drawn, with the live data and
 * refreshes the markers, the quests or the whole season. SeeNews puts out the notice of the tab in
 * view.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The season's rewards and the day's quests that bring points for them.</summary>
public sealed class CHeroPassMenu : CMenu
{
    private const float FadeSeconds = 0.1f;
    private const float CoveredSeconds = 0.3f;

    private CPlayer player = null!;
    private CTooltipManager tooltipManager = null!;
    private CCurrencyFieldsManager currencyFieldsManager = null!;
    /// <summary>
    /// Compared by reference: another list object means new quests, while a change inside the same
    /// list goes unnoticed here.
    /// </summary>
    private IReadOnlyList<CBaseHeroPassQuest>? shownQuests;
    private (int Rewards, int Quests) shownWaiting;

    /// <summary>None before the menu has opened for the first time.</summary>
    private int shownSeason;

    [Authored] private Toggle rewardsTab = null!;
    [Authored] private Toggle questsTab = null!;
    [Authored] private CPassRewardsContent passRewardsContent = null!;
    [Authored] private CHeroPassQuestsContent questsContent = null!;
    [Authored] private CImportantMenuMarker heroPassImportantMarker = null!;
    [Authored] private CImportantMenuMarker passQuestsImportantMarker = null!;
    [Authored] private CNoticeMenuMarker heroPassNoticeMarker = null!;
    [Authored] private CNoticeMenuMarker passQuestsNoticeMarker = null!;

    /// <summary>Covers the menu while a season ends.</summary>
    [Authored] private Image fadeBackground = null!;

    public bool IsPassRewardsOpened => rewardsTab.IsOn;

    /// <summary>Points for the pass fly there.</summary>
    public Transform PointsGoal => rewardsTab.Transform;

    private CHeroPassRewards Rewards => player.BattlePass.HeroPassRewards;
    private CHeroPassQuests Quests => player.BattlePass.HeroPassQuests;

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        heroPassImportantMarker.Init(() => Rewards.HasAnyRewardsToClaim(), () => Rewards.GetCountRewardsToClaim());
        passQuestsImportantMarker.Init(() => Quests.HasAnyCompletedQuests(), () => Quests.GetCountCompletedQuests());
        // The notice is held back while there is something to claim, so a tab doesn't show both of
        // its markers.
        heroPassNoticeMarker.Init(() => player.NoticeMarkerController.CanShowRefreshHeroPassRewardsMarker && !Rewards.HasAnyRewardsToClaim());
        passQuestsNoticeMarker.Init(() => player.NoticeMarkerController.CanShowNewDailyHeroPassQuestsMarker && !Quests.HasAnyCompletedQuests());
        return base.Init(manager);
    }

    /// <param name="tab">None keeps the present one.</param>
    public void SetActiveTab(EHeroPassMenuTab tab)
    {
        if (tab == EHeroPassMenuTab.PassRewards)
            rewardsTab.IsOn = true;
        else if (tab == EHeroPassMenuTab.PassQuests)
            questsTab.IsOn = true;
    }

    public void RefreshMarkers()
    {
        // Noting the counts here lets OnUpdate see a change once instead of refreshing on every
        // frame.
        shownWaiting = (Rewards.GetCountRewardsToClaim(), Quests.GetCountCompletedQuests());
        heroPassImportantMarker.Refresh();
        passQuestsImportantMarker.Refresh();
        heroPassNoticeMarker.Refresh();
        passQuestsNoticeMarker.Refresh();
    }

    public void RefreshHeroPassQuests()
    {
        shownQuests = Quests.Quests;
        questsContent.RefreshQuests(PointsGoal);
        RefreshMarkers();
    }

    public void RefreshHeroPassRewards()
    {
        passRewardsContent.RefreshContent();
        RefreshMarkers();
    }

    /// <param name="callback">Runs while nothing can be seen.</param>
    public void ShowFadeBackground(Action callback)
    {
        // Catches touches until the cover has faded out again, so nothing below can be pressed
        // while the content changes.
        fadeBackground.RaycastTarget = true;
        Tweens.Fade(fadeBackground, 1, FadeSeconds).OnComplete(callback);
        // The timer runs from the call, not from the end of the first fade. The cover is full at
        // 0.1 s, when the callback runs, starts to fade at 0.3 s and is gone at 0.4 s.
        // CoveredSeconds must therefore stay above FadeSeconds, or the two fades would overlap.
        this.Timer(() => Tweens.Fade(fadeBackground, 0, FadeSeconds).OnComplete(() => fadeBackground.RaycastTarget = false), CoveredSeconds);
    }

    /// <summary>On a screen above, the player may have done some of the quests.</summary>
    public override void OnOtherMenuClosed(CMenuBase closedMenu)
    {
        // A menu that isn't opaque, such as one that leaves this menu visible, causes no redraw
        // when it closes.
        if (closedMenu is CMenu { IsOpaque: true })
            RefreshHeroPassQuests();
    }

    protected override void MenuOpenStart()
    {
        base.MenuOpenStart();
        // The first opening takes over the season without a fade. Later openings leave the old
        // number in place, so that OnUpdate finds the difference and calls ShowNewSeason.
        if (shownSeason == 0)
            shownSeason = player.HeroPassSeason.ActualSeason;
        RefreshHeroPassQuests();
        SeeNews();
    }

    protected override void MenuCloseStart()
    {
        // Stops the points still flying to the tab of this menu before it closes.
        currencyFieldsManager.StopParticlesEmitter(EParticleModule.HeroPassPoint, ECurrencyId.None);
        base.MenuCloseStart();
    }

    protected override void OnUpdate()
    {
        // Nothing is lost by waiting: the shown fields keep their old values, and the comparisons
        // below catch up once the menu is open.
        if (MenuState != EMenuState.Opened)
            return;

        if (shownWaiting != (Rewards.GetCountRewardsToClaim(), Quests.GetCountCompletedQuests()))
            RefreshMarkers();
        if (shownQuests != Quests.Quests)
        {
            RefreshHeroPassQuests();
            SeeNews();
        }
        if (shownSeason != player.HeroPassSeason.ActualSeason)
            ShowNewSeason();
    }

    /// <summary>It comes with a new day, maybe while the menu was closed.</summary>
    private void ShowNewSeason()
    {
        // Set before the fade starts; if it were left to the callback, OnUpdate would start
        // another fade on each frame until then.
        shownSeason = player.HeroPassSeason.ActualSeason;
        ShowFadeBackground(() =>
        {
            passRewardsContent.RefreshContent();
            RefreshHeroPassQuests();
            SeeNews();
        });
    }

    private void OnTabChanged(bool isRewards)
    {
        // False means the quests tab was chosen, and its cards are drawn anew because quests may
        // have moved on meanwhile.
        if (!isRewards)
            RefreshHeroPassQuests();
        SeeNews();
    }

    private void SeeNews()
    {
        // Only the notice of the open tab goes; the other stays until its own tab is seen. Hiding
        // comes before RefreshMarkers, because the conditions set in Init read this controller.
        player.NoticeMarkerController.HideMarker(IsPassRewardsOpened ? EMenuMarkerId.HeroPassRewardsRefreshed : EMenuMarkerId.NewDailyHeroPassQuests);
        RefreshMarkers();
    }

    private void ExplainPremium()
    {
        tooltipManager.GeneralTooltips.MustActivatePremiumHeroPass();
        // Switches the tab first, so that the button about to pulse is in view.
        SetActiveTab(EHeroPassMenuTab.PassRewards);
        passRewardsContent.DoublePulseActivePremiumButton();
    }

    private void Ctor(CPlayer player, CTooltipManager tooltipManager, CCurrencyFieldsManager currencyFieldsManager, CPersistentMenuManager persistentMenu)
    {
        this.player = player;
        this.tooltipManager = tooltipManager;
        this.currencyFieldsManager = currencyFieldsManager;
        // Listening to one tab is enough: its value tells which of the two is chosen, and a switch
        // is handled once.
        Listen(rewardsTab.Changed, OnTabChanged);
        Listen(rewardsTab.Click, persistentMenu.ResetAllMenus);
        Listen(questsTab.Click, persistentMenu.ResetAllMenus);
        Listen(questsContent.LockedQuestChosen, ExplainPremium);
    }
}
