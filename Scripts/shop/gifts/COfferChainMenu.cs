/*
 * Fills a row of cards from the offers of Chain and counts down to midnight. Subclasses supply the
 * chain, the cards and the wording of the countdown. Init binds cards, countdown and buttons;
 * after that ShowToday brings the window up to date, at the end of each opening and at midnight
 * while it is open.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>A window with a chain of offers that are taken one after the other and begin anew at midnight.</summary>
public abstract class COfferChainMenu : CMenu
{
    [Authored] private Button closeButton = null!;
    [Authored] private Button backgroundCloseButton = null!;
    [Authored] private CTimeDisplay remainingTimeDisplay = null!;

    public abstract CPlayerOfferChain Chain { get; }

    protected CMainMenuManager MainMenuManager { get; private set; } = null!;
    protected CQrTranslation Translation { get; private set; } = null!;
    protected CPlayer Player { get; private set; } = null!;

    /// <summary>One for each offer.</summary>
    protected abstract CBaseOfferCard[] Cards { get; }

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        InitRewards();
        remainingTimeDisplay.Init(GetTimeText);
        Listen(closeButton.Click, CloseMenu);
        Listen(backgroundCloseButton.Click, CloseMenu);
        Listen(Player.OnMidnightTimeRefresh, ShowNewDay);
        return base.Init(manager);
    }

    public void InitRewards()
    {
        // Offers and cards are paired by index, so Cards needs at least as many entries as there
        // are offers, or the loop runs past the end of the array.
        var offers = Chain.GetOffers();
        for (var i = 0; i < offers.Count; i++)
        {
            Cards[i].SetDependencies(this);
            Cards[i].Init(offers[i].Reward, offers[i].Price, remainingTimeDisplay, i);
        }
    }

    public void RefreshRewards() => Array.ForEach(Cards, card => card.Refresh());

    public abstract string GetTimeText(string time);

    public void CloseMenu() => MainMenuManager.CloseMenu(Id);

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        ShowToday();
    }

    protected override void MenuCloseStart()
    {
        remainingTimeDisplay.SetActive(false);
        base.MenuCloseStart();
        Array.ForEach(Cards, card => card.StopPulse());
    }

    private void ShowNewDay()
    {
        // A closed window can skip midnight, since MenuOpenEnd calls ShowToday at the next opening
        // anyway.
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
        (MainMenuManager, Translation, Player) = (mainMenuManager, translation, player);
}
