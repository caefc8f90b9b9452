/*
 * Opens the shop, the screen of a single pack and the trader by way of the manager's shared
 * opening calls, and hands each menu what it needs in a callback.
 */
using ServerData;

namespace Client;

public partial class CMainMenuManager
{
    /// <param name="startOpenTab">-1 for the usual tab.</param>
    public void OpenShopMenu(Action<CMenu>? onSuccess, int startOpenTab, ECurrencyId scrollTo, bool closeCurrentMenu = false) =>
        Open<CShopMenu>(EMenuId.ShopMenu, menu =>
        {
            onSuccess?.Invoke(menu);
            // A shop that is already active changes tab at once; otherwise it keeps the tab and
            // currency until its opening starts.
            menu.OpenMenuWithForcedDefaultTab(startOpenTab, scrollTo);
        }, closeCurrentMenu);

    public void OpenShopPackMenu(EPlayerPackId packId) =>
        Open<CShopPackMenu>(EMenuId.ShopPackMenu, menu => menu.Setup(packId, hud.FindStarterPack(packId)), closeCurrent: true);

    public void TryOpenTraderMenu() => TryOpenTraderMenu(closeCurrentMenu: true);

    public void TryOpenTraderMenu(bool closeCurrentMenu) => OpenFromLevel(
        CPlayerLevelConfig.TraderUnlockedPlayerLevel, player.LevelProgress.IsTraderUnlocked, () => Open<CTraderMenu>(EMenuId.TraderMenu, closeCurrent: closeCurrentMenu));
}
