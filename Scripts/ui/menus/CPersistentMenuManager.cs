using VornEngine;

namespace Client;

/// <summary>
/// Lives for the whole run. It shows what every scene needs, such as dialogs, and remembers which screens the main menu
/// shall open when its scene is there.
/// </summary>
public sealed partial class CPersistentMenuManager : CQrMenuManager
{
    /// <summary>Somebody has said which screens come next.</summary>
    public readonly CEvent OnAddedMenu = new();

    private List<EMenuId>? menusToShow = [];

    // Nothing resets these. Whoever sends the player to a screen also says which tab it shows.
    public CHeroesMenu.ETab HeroesMenuTab { get; set; }
    public CQuestsMenu.ETaskTabId QuestsMenuTab { get; set; }
    public EHeroPassMenuTab HeroPassMenuTab { get; set; }
    public ELeagueMenuTabId LeagueMenuTabId { get; set; }
    public int ShopTabIndex { get; set; }

    /// <summary>Menus close only to make room for another screen.</summary>
    public bool IsProcessingGoto { get; set; }

    public CPersistentMenuManager SetMenusToShow(params EMenuId[] menus)
    {
        menusToShow = [.. menus];
        OnAddedMenu.Invoke();
        return this;
    }

    public CPersistentMenuManager SetMenusToShow(int shopTabIndex, params EMenuId[] menus)
    {
        ShopTabIndex = shopTabIndex;
        return SetMenusToShow(menus);
    }

    /// <summary>Hands the screens over; afterwards there are none.</summary>
    public EMenuId[] GetMenusToShow()
    {
        EMenuId[] menus = [.. menusToShow ?? []];
        menusToShow = null;
        return menus;
    }

    public bool IsExistsAnyMenu() => menusToShow is { Count: > 0 };

    public bool IsMenuExists(EMenuId id) => menusToShow?.Contains(id) == true;

    public void TryRemoveMenu(EMenuId id) => menusToShow?.Remove(id);

    public void ResetAllMenus() => menusToShow = null;

    public void SetHeroesMenuTab(CHeroesMenu.ETab tab) => HeroesMenuTab = tab;

    public void SetQuestsMenuTab(CQuestsMenu.ETaskTabId tab) => QuestsMenuTab = tab;

    public void SetBattlePassMenuTab(EHeroPassMenuTab tab) => HeroPassMenuTab = tab;

    public void SetLeagueMenuTab(ELeagueMenuTabId tab) => LeagueMenuTabId = tab;

    public void SetShopTabIndex(int index) => ShopTabIndex = index;

    public void SetIsProcessingGoto(bool state) => IsProcessingGoto = state;
}
