using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Opens the screens of the buildings that the player clicks.</summary>
public sealed class CMenuInputController : Component
{
    private CQrTutorial tutorial = null!;
    private CMainMenuManager menuManager = null!;
    private CAudioController audioController = null!;

    /// <summary>Some screens let clicks through to the buildings below them. One that is on its way out does not count.</summary>
    private bool IsCovered => menuManager.OpenedMenus.Exists(menu => menu.MenuState != EMenuState.Closing);

    private void Ctor(CQrTutorial tutorial, CMainMenuManager menuManager, CAudioController audioController, CInputController inputController)
    {
        (this.tutorial, this.menuManager, this.audioController) = (tutorial, menuManager, audioController);
        inputController.SetCanClick(true);
        Listen(inputController.OnTargetClickedStart, OnTargetClickedStart);
        Listen(inputController.OnTargetClickedCancel, OnTargetClicked);
        Listen(inputController.OnTargetClicked, OnTargetClickedInTutorial);
    }

    private void OnTargetClickedStart(ITargetable target)
    {
        if (target is not CMenuClickable building || menuManager.IsActive())
            return;

        building.StartFadeInEffect();
        audioController.PlayClickButton();
    }

    private void OnTargetClicked(ITargetable target)
    {
        if (target is CMenuClickable building && !IsCovered)
            OpenMenu(building.MenuId);
    }

    /// <summary>Lessons end a click at the press, and the release then reaches nothing. The last screen may still be on its way out.</summary>
    private void OnTargetClickedInTutorial(ITargetable target)
    {
        if (target is not CMenuClickable building || !tutorial.IsActive || IsCovered)
            return;

        audioController.PlayClickButton();
        OpenMenu(building.MenuId);
    }

    private void OpenMenu(EMenuId menuId)
    {
        switch (menuId)
        {
            case EMenuId.HeroesMenu:
                menuManager.OpenHeroesMenu();
                break;
            case EMenuId.QuestsMenu:
                menuManager.OpenQuestsMenu(CQuestsMenu.ETaskTabId.None);
                break;
            case EMenuId.SummoningMenu:
                menuManager.OpenSummoningMenu(EScrollRarity.Common);
                break;
        }
    }
}
