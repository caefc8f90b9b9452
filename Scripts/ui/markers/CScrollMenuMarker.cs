/*
 * Adds a count and an icon to the common marker and turns a click into opening the summoning menu.
 * Init takes functions instead of values, so each Refresh asks for the present count and kind.
 * Ctor must have run before, as Refresh looks up the icon in the config manager.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>How many scrolls the player can summon with. A click leads there.</summary>
public sealed class CScrollMenuMarker : CBaseMenuMarker
{
    private Func<int>? subMarkersCount;
    private Func<ECurrencyId>? scrollIcon;
    private CCurrencyConfigManager currencyConfigManager = null!;
    private CMainMenuManager? mainMenuManager;

    [Authored] private Image markerImage = null!;
    [Authored] private Label subMarkersCountText = null!;
    [Authored] private Button button = null!;

    /// <param name="scrollIcon">The kind of scroll to use.</param>
    public void Init(Func<bool>? isActiveCondition, Func<int>? subMarkersCount, Func<ECurrencyId>? scrollIcon)
    {
        // Both are stored before the base's Init, which already calls Refresh.
        this.subMarkersCount = subMarkersCount;
        this.scrollIcon = scrollIcon;
        Init(isActiveCondition, activateOnInit: true);
    }

    public override void Refresh()
    {
        base.Refresh();
        if (subMarkersCount != null)
            subMarkersCountText.Text = CFormatter.GetNumberShort(subMarkersCount());
        // Without a source, or with None, the sprite stays as it is; any other kind must have a
        // config, or reading its Icon fails.
        if (scrollIcon?.Invoke() is { } id and not ECurrencyId.None)
            markerImage.Sprite = currencyConfigManager.GetConfig(id)!.Icon;
    }

    public void OpenSummoningMenu()
    {
        // A click does nothing while the main menu manager is active; otherwise the kind is asked
        // anew, not taken from the last Refresh.
        if (scrollIcon != null && mainMenuManager != null && !mainMenuManager.IsActive())
            mainMenuManager.OpenSummoningMenu(scrollIcon());
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        (subMarkersCount, scrollIcon) = (null, null);
    }

    private void Ctor(CCurrencyConfigManager currencyConfigManager, CMainMenuManager? mainMenuManager = null)
    {
        this.currencyConfigManager = currencyConfigManager;
        this.mainMenuManager = mainMenuManager;
        Listen(button.Click, OpenSummoningMenu);
    }
}
