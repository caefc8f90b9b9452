using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Eleven summons a day, in their order. Each leads to the hero that it brings.</summary>
public sealed class CGrandRitualMenu : CMenu
{
    private CMainMenuManager mainMenuManager = null!;
    private CQrTranslation translation = null!;
    private CPlayer player = null!;

    /// <summary>One for each offer.</summary>
    [Authored] private CGrandRitualOfferCard[] offerCards = [];

    [Authored] private Button closeButton = null!;
    [Authored] private Button backgroundCloseButton = null!;
    [Authored] private CTimeDisplay remainingTimeDisplay = null!;

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        InitRewards();
        remainingTimeDisplay.Init(GetTimeText);
        Listen(closeButton.Click, CloseMenu);
        Listen(backgroundCloseButton.Click, CloseMenu);
        Listen(player.OnMidnightTimeRefresh, ShowNewDay);
        return base.Init(manager);
    }

    public void InitRewards()
    {
        var offers = player.GrandRitual.GetOffers();
        for (var i = 0; i < offers.Count; i++)
        {
            offerCards[i].SetDependencies(this);
            offerCards[i].Init(offers[i].Reward, offers[i].Price, remainingTimeDisplay, i);
        }
    }

    public void RefreshRewards() => Array.ForEach(offerCards, card => card.Refresh());

    /// <summary>Opens the scroll that has just been paid for.</summary>
    public void SummonHero(ECurrencyId currencyId, int rewardIndex)
    {
        var scroll = player.GrandRitual.GetScrollByCurrency(currencyId);
        if (scroll == EScrollRarity.None)
        {
            CDebug.LogError($"Neocekavana hodnota: {currencyId}, nejde pretypovat na scroll rarity!", ELogCategory.None);
            return;
        }
        mainMenuManager.GetMenu<CSummoningMenu>(EMenuId.SummoningMenu)!.SummonHeroByGrandRitual(scroll, rewardIndex);
        CloseMenu();
    }

    public string GetTimeText(string time) => translation.GetText("General.TimeRemaining", time);

    public void CloseMenu() => mainMenuManager.CloseMenu(EMenuId.GrandRitualMenu);

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        ShowToday();
    }

    protected override void MenuCloseStart()
    {
        remainingTimeDisplay.SetActive(false);
        base.MenuCloseStart();
        Array.ForEach(offerCards, card => card.StopPulse());
    }

    /// <summary>It brings new offers.</summary>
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
