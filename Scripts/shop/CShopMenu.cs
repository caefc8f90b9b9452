using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The player buys for crystals and money.</summary>
public sealed class CShopMenu : CMenu
{
    private const int UsualTab = -1;

    /// <summary>When closing begins, and when it ends.</summary>
    public readonly CEvent OnMenuClosed = new();

    private CPersistentMenuManager persistentMenuManager = null!;
    private CPlayer player = null!;
    private CCurrencyFieldsManager currencyFieldsManager = null!;

    /// <summary>Beside those of a screen below it, which may lack what the shop takes and sells.</summary>
    private ECurrencyId[] shownCurrencies = [];

    private int forceDefaultTabIndex = UsualTab;
    private ECurrencyId scrollTo;

    [Authored] private CShopTabsManager tabsManager = null!;
    [Authored] private CShopTabContent[] tabContents = [];

    /// <summary>Until the day's offers come back.</summary>
    public static string GetTimeToMidnight() => CFormatter.FormatTime(CTime.GetSecondsToMidnight(0) - CTime.UnixTimestamp());

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        foreach (var content in tabContents)
            content.SetDependencies(this);
        tabsManager.Init();
        foreach (var tab in tabsManager.Tabs)
            Listen(tab.Button.Click, persistentMenuManager.ResetAllMenus);
        return base.Init(manager);
    }

    /// <summary>For the next opening. A shop that is open follows at once.</summary>
    /// <param name="tabIndex">-1 for the usual tab.</param>
    /// <param name="scrollTo">What the player needs; its offer draws attention.</param>
    public void OpenMenuWithForcedDefaultTab(int tabIndex, ECurrencyId scrollTo)
    {
        (forceDefaultTabIndex, this.scrollTo) = (tabIndex, scrollTo);
        if (IsActive)
            OpenWantedTab();
    }

    public void OpenTab(int tabIndex) => tabsManager.OpenTab(tabIndex);

    public void RefreshCurrentTabContent() => tabsManager.RefreshCurrentTab();

    /// <summary>What is on sale has changed.</summary>
    public void RebuildCurrentTab()
    {
        var tab = tabsManager.OpenedTab;
        tabsManager.OpenTab(null);
        tabsManager.OpenTab(tab);
    }

    /// <summary>A new day has new offers.</summary>
    public void RefreshOffersTabContent()
    {
        if (IsActive)
            OpenWantedTab();
    }

    protected override void MenuOpenStart()
    {
        OpenWantedTab();
        shownCurrencies = currencyFieldsManager.GetVisualCurrencies();
        Array.ForEach(shownCurrencies, currencyFieldsManager.AddDynamicCurrencyField);
        base.MenuOpenStart();
    }

    protected override void MenuCloseStart()
    {
        persistentMenuManager.IsProcessingGoto = false;
        OnMenuClosed.Invoke();
        foreach (var currency in shownCurrencies)
            currencyFieldsManager.RemoveDynamicCurrencyField(currency);
        base.MenuCloseStart();
    }

    protected override void MenuCloseEnd()
    {
        OnMenuClosed.Invoke();
        tabsManager.OpenTab(null);
        base.MenuCloseEnd();
    }

    /// <summary>Its offers are made anew: levels and purchases may have changed what is on sale.</summary>
    private void OpenWantedTab()
    {
        var tab = forceDefaultTabIndex >= 0 ? tabsManager.Tabs[forceDefaultTabIndex] : tabsManager.DefaultTab;
        tabsManager.OpenTab(null);
        tabsManager.OpenTab(tab);
        (tab!.Content as CShopTabContent)?.ScrollTo(scrollTo);
        (forceDefaultTabIndex, scrollTo) = (UsualTab, ECurrencyId.None);
    }

    private void Ctor(CPlayer player, CPersistentMenuManager persistentMenuManager, CCurrencyFieldsManager currencyFieldsManager)
    {
        this.currencyFieldsManager = currencyFieldsManager;
        this.player = player;
        this.persistentMenuManager = persistentMenuManager;
        Listen(player.OnMidnightTimeRefresh, RefreshOffersTabContent);
    }
}
