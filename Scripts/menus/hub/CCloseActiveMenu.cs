/*
 * Ties a button to the menu manager: a press closes the current menu, and the manager's events
 * decide whether the button is seen. It starts hidden and hides again when the last menu has
 * closed.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>The way back from a screen.</summary>
public sealed class CCloseActiveMenu : Component
{
    private CMainMenuManager mainMenuManager = null!;

    [Authored] private Button button = null!;

    /// <summary>Where the player presses.</summary>
    public Transform Place => button.Transform;

    public void SetActive(bool isActive) => button.Object.SetActive(isActive);

    public void SetInteractable(bool state) => button.Interactable = state;

    private void Ctor(CMainMenuManager mainMenuManager)
    {
        this.mainMenuManager = mainMenuManager;
        Listen(button.Click, mainMenuManager.TryToCloseCurrentMenu);
        Listen(mainMenuManager.OnLastMenuCloseEnd, Hide);
        Listen(mainMenuManager.OnMenuOpenEndCallback, Follow);
        Listen(mainMenuManager.OnMenuClosedCallback, Follow);
        Hide();
    }

    private void Hide() => SetActive(false);

    /// <summary>Gifts that are offered by themselves have an end of their own.</summary>
    private void Follow(CMenuBase menu)
    {
        // The argument is not used, as after a closing it may not be the menu that is current now.
        // With no menu open nothing changes here, and Hide does the rest.
        if (mainMenuManager.IsAnyMenuOpen)
            SetActive(!mainMenuManager.IsCurrentMenu(EMenuId.PlayTimeRewards) && !mainMenuManager.IsCurrentMenu(EMenuId.ClaimPurchases));
    }
}
