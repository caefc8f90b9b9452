using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Eleven gifts a day in their order: the first is free, each of the others costs a video.</summary>
public sealed class CTreasureMapMenu : CMenu
{
    private CMainMenuManager mainMenuManager = null!;
    private CQrTranslation translation = null!;
    private CPlayer player = null!;

    /// <summary>One for each gift.</summary>
    [Authored] private CTreasureMapRewardCard[] rewards = [];

    [Authored] private Button closeButton = null!;
    [Authored] private Button backgroundCloseButton = null!;
    [Authored] private CTimeDisplay remainingTimeDisplay = null!;

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        var offers = player.TreasureMap.GetOffers();
        for (var i = 0; i < offers.Count; i++)
        {
            rewards[i].SetDependencies(this);
            rewards[i].Init(offers[i].Reward, offers[i].Price, remainingTimeDisplay, i);
        }
        remainingTimeDisplay.Init(GetTimeText);
        Listen(closeButton.Click, CloseMenu);
        Listen(backgroundCloseButton.Click, CloseMenu);
        Listen(player.OnMidnightTimeRefresh, ShowNewDay);
        return base.Init(manager);
    }

    public void RefreshRewards() => Array.ForEach(rewards, card => card.Refresh());

    public string GetTimeText(string time) => translation.GetText("TreasureMap.NextIn", time);

    public void CloseMenu() => mainMenuManager.CloseMenu(EMenuId.TreasureMapMenu);

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        ShowToday();
    }

    protected override void MenuCloseStart()
    {
        mainMenuManager.GetMenu<CShopMenu>(EMenuId.ShopMenu)?.RefreshCurrentTabContent();
        remainingTimeDisplay.SetActive(false);
        base.MenuCloseStart();
        Array.ForEach(rewards, card => card.StopPulse());
    }

    private void ShowNewDay()
    {
        if (IsActive)
            ShowToday();
    }

    private void ShowToday()
    {
        remainingTimeDisplay.SetTime(CTime.GetSecondsToMidnight(0));
        remainingTimeDisplay.SetActive(true);
        RefreshRewards();
    }

    private void Ctor(CMainMenuManager mainMenuManager, CQrTranslation translation, CPlayer player) =>
        (this.mainMenuManager, this.translation, this.player) = (mainMenuManager, translation, player);
}
