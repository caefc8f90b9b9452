using Engine;
using ServerData;
using VornEngine;

namespace Client;

public partial class CMainMenuManager
{
    private CDialogController dialogController = null!;

    /// <summary>False while a screen must not be left.</summary>
    public bool IsMenuCancelAvailable { get; private set; } = true;

    public void SetMenuCancelAvailable(bool state) => IsMenuCancelAvailable = state;

    /// <summary>What the way back and the escape key do.</summary>
    public void TryToCloseCurrentMenu()
    {
        if (IsMenuCancelAvailable && !IsProcessingMenuManagement)
            TryEscapeCurrentMenu();
    }

    /// <summary>Opens the screens that somebody has asked for from another scene or screen, on the tabs that belong to them.</summary>
    public void TurnOnPlayerMenus()
    {
        // Somebody who leads the player elsewhere does not wait until the open screens are left.
        if ((IsActive() && !persistentMenuManager.IsProcessingGoto) || persistentMenuManager.GetMenusToShow() is not { Length: > 0 } menus)
            return;

        CloseAllMenus();
        foreach (var menu in menus)
            OpenRemembered(menu);
    }

    private void OpenRemembered(EMenuId menu)
    {
        switch (menu)
        {
            case EMenuId.HeroesMenu when persistentMenuManager.HeroesMenuTab != 0:
                OpenHeroesMenuWithActiveTab(persistentMenuManager.HeroesMenuTab, null, true, EItemType.None);
                break;
            case EMenuId.QuestsMenu:
                OpenQuestsMenu(persistentMenuManager.QuestsMenuTab);
                break;
            case EMenuId.ShopMenu:
                OpenShopMenu(null, persistentMenuManager.ShopTabIndex, ECurrencyId.None);
                break;
            case EMenuId.HeroPassMenu:
                OpenHeroPassMenu(persistentMenuManager.HeroPassMenuTab);
                break;
            case EMenuId.LeagueMenu:
                OpenLeagueMenu(EMenuId.None, persistentMenuManager.LeagueMenuTabId);
                break;
            // The league was locked during the fight, and nobody can be attacked now.
            case EMenuId.ArenaEnemySelectMenu when !player.League.IsValid:
                OpenLeagueMenu(EMenuId.None, ELeagueMenuTabId.None);
                break;
            default:
                OpenMenu<CMenu>(menu);
                break;
        }
    }

    private void MenuClosedAction(CMenuBase menu)
    {
        if (!persistentMenuManager.IsMenuExists((EMenuId)menu.GetMenuId()) && !IsActive() && !persistentMenuManager.IsProcessingGoto)
            TurnOnPlayerMenus();
    }

    private void OnEscape(InputContext context)
    {
        if (persistentMenuManager.IsActive())
            persistentMenuManager.TryEscapeCurrentMenu();
        else if (DailyRewards.IsActive)
            DailyRewards.TryClose();
        else if (!IsActive() && !IsProcessingMenuManagement)
            OpenExitDialog();
        else if (!player.Tutorial.HoldsPlayer)
            TryToCloseCurrentMenu();
    }

    private void OpenExitDialog() => dialogController.ShowDialog(dialog => dialog
        .InitAsTwoButton(
            new CDialogMenu.SButtonSettings(EButtonText.Cancel, EButtonSprite.Green),
            new CDialogMenu.SButtonSettings(EButtonText.Exit, EButtonSprite.Blue, CExitHandler.ExitApp))
        .SetTitle(translation.GetText("Dialog.Exit.Title"))
        .SetText(translation.GetText("Dialog.Exit.Text")));
}
