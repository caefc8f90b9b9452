using Engine;
using VornEngine;

namespace Client;

public partial class CMainMenuManager
{
    /// <summary>The player stands in the main menu and looks at no screen any more.</summary>
    public readonly CEvent OnIdle = new();

    /// <summary>What the header told about screens that others cover now.</summary>
    private readonly Dictionary<CMenuBase, string> coveredInformation = [];

    /// <summary>Screens that cover all of the scene.</summary>
    private int countOpaqueMenus;

    /// <summary>Belongs to the scene, which comes after this.</summary>
    private CMainMenuSceneCanvasHolder? mainMenuSceneCanvasHolder;

    /// <summary>Lies over the scene and all screens, and takes their clicks while one of them comes or goes.</summary>
    [Authored] private Graphic waitingCover = null!;

    /// <summary>Belongs to screens of full size and lies over them: their name and the way back.</summary>
    [Authored] private RectTransform frame = null!;

    /// <summary>Lies there too, and over windows that give or take something.</summary>
    [Authored] private RectTransform wallet = null!;

    public bool IsAnyMenuOpen => OpenedMenus.Count > 0;

    /// <summary>A screen comes or goes, or will at once.</summary>
    public bool IsProcessingMenuManagement => CurrentProcessingMenu != null || QueuedActions.Count > 0 || IsCovering;

    public override void OnMenuOpenStart(CMenuBase menu)
    {
        TakeClicks();
        base.OnMenuOpenStart(menu);
        ArrangeFrame(menu);
        if (menu is not CMenu { IsOpaque: true })
            return;

        if (FindScreenBelow(menu) is { } covered)
            coveredInformation[covered] = menuInfo.Information;
        menuInfo.ResetMenuInfo();
        ShowCurrentActiveMenuName();
        ShowPlayerInfo(false);
    }

    public override void OnMenuOpenEnd(CMenuBase menu)
    {
        base.OnMenuOpenEnd(menu);
        if (menu is not CMenu { IsOpaque: var isOpaque })
            return;

        SetActivePlayArrow(false);
        ShowMenuElements(!isOpaque && countOpaqueMenus == 0);
        if (isOpaque)
        {
            countOpaqueMenus++;
            mainMenuCamera.EnableCamera(false);
        }
    }

    public override void OnMenuCloseStart(CMenuBase menu)
    {
        TakeClicks();
        if (menu is CMenu { IsOpaque: true })
        {
            if (countOpaqueMenus < 2)
                ShowScene();
            else
                countOpaqueMenus--;
        }
        base.OnMenuCloseStart(menu);
    }

    public override void OnMenuClosed(CMenuBase menu)
    {
        // First, because gifts and offers come as soon as no screen is open.
        if (menu is CMenu { IsGoingBack: true } left && (left.ReturnsFirst || !persistentMenuManager.IsExistsAnyMenu()))
            left.GoBack();

        // The next screen may open at once.
        ArrangeFrame(opening: null, closed: menu);
        coveredInformation.Remove(menu);
        if (menu is CMenu { IsOpaque: true } && FindScreenBelow(menu) is { } uncovered && coveredInformation.Remove(uncovered, out var information))
            menuInfo.ShowMenuInfo(information);
        base.OnMenuClosed(menu);
        if (IsActive())
        {
            ShowCurrentActiveMenuName();
            return;
        }
        SetActivePlayArrow(true);
        if (persistentMenuManager.IsProcessingGoto)
            return;

        TryShowTutorial();
        OnIdle.Invoke();
    }

    public void SetSceneCanvasHolder(CMainMenuSceneCanvasHolder holder) => mainMenuSceneCanvasHolder = holder;

    public bool IsCurrentMenu(EMenuId menuId) => GetCurrentMenuId() == (int)menuId;

    /// <summary>Shows what lies over the scene; while it is hidden, the name of the open screen stands in its place.</summary>
    public void ShowMenuElements(bool show)
    {
        mainMenuSceneCanvasHolder?.SetEnable(show);
        hud.ShowElements(show);
        menuInfo.SetActive(!show);
        if (show)
            RefreshAllMarkers();
    }

    /// <summary>Writes the name of the screen that the player is coming to. Windows have none and lie over that of another one.</summary>
    public void ShowCurrentActiveMenuName()
    {
        if (GetExistingMenu<CMenu>(GetCurrentMenuId()) is { } current && (current.NameKey ?? (FindScreenBelow(current) as CMenu)?.NameKey) is { } key)
            menuInfo.ShowMenuName(translation.GetText(key));
    }

    protected override void OnUpdate()
    {
        // Whatever screen is open: all of them hear of the new day, and of gifts for the time played.
        if (!playTimeCounter.CheckCurrentDay())
            player.TryRefreshMidnightTime();
        player.PlayTimeRewards.TryUpdateNextTimeRewardIndex();
    }

    /// <summary>Screens have moved by now. What this frame shows is what the next click meets, however slow the machine is.</summary>
    protected override void OnLateUpdate() => TakeClicks();

    /// <summary>Of whatever lies below, also when the next click comes within the same frame.</summary>
    private void TakeClicks() => waitingCover.RaycastTarget = IsProcessingMenuManagement;

    /// <summary>No screen is open any more.</summary>
    private void ReturnToScene()
    {
        ShowScene();
        if (player.ProgressionQuests.HasNewProgress || player.ProgressionQuests.CurrentProgressionQuest?.CanClaimRewards == true)
            player.ProgressionQuests.HideNewProgress();
    }

    private void ShowScene()
    {
        countOpaqueMenus = 0;
        mainMenuCamera.EnableCamera(true);
        ShowMenuElements(true);
        ShowPlayerInfo(true);
    }

    private CMenuBase? FindScreenBelow(CMenuBase screen) => OpenedMenus.FindLast(menu => menu != screen && menu is CMenu { IsOpaque: true });

    /// <summary>Windows and results lie over the frame, whatever opened when.</summary>
    private void ArrangeFrame(CMenuBase? opening, CMenuBase? closed = null)
    {
        wallet.SetFirst();
        frame.SetFirst();
        foreach (var menu in OpenedMenus)
        {
            if (menu != closed)
                Arrange(menu);
        }
        if (opening != null)
            Arrange(opening);

        void Arrange(CMenuBase menu)
        {
            menu.Transform.SetLast();
            if (menu is not CMenu screen)
                return;

            if (screen.IsOpaque)
                frame.SetLast();
            if (screen.IsOpaque || screen.ShowsWallet)
                wallet.SetLast();
        }
    }
}
