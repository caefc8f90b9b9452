/*
 * Opens the menus that tell the player what is missing: currency, energy or player level. Each
 * method hands Open a callback that passes its arguments to the menu, so callers need not know the
 * menu classes' setup methods.
 */
using ServerData;

namespace Client;

public partial class CMainMenuManager : IShortageMenus
{
    public void OpenNotEnoughCurrencyMenu(SCurrency currency, EMenuId sourceMenu, bool isAddAction) =>
        Open<CNotEnoughCurrencyMenu>(EMenuId.NotEnoughCurrency, menu => menu.Initialize(currency, sourceMenu, isAddAction), hidesPlayer: true);

    public void OpenNotEnoughEnergyMenu(
        Action<EMissionPayment> onSuccessCallback, ECurrencyId energyCurrency, ERewardedVideoPlacement videoPlacement, bool isAdsAvailable) =>
        Open<CNotEnoughEnergyMenu>(EMenuId.NotEnoughEnergy, menu => menu.Setup(onSuccessCallback, energyCurrency, videoPlacement, isAdsAvailable));

    /// <param name="level">0 or less shows general advice.</param>
    /// <returns>The menu, so that the caller can say where it leads back to.</returns>
    public CNotEnoughPlayerLevelMenu OpenNotEnoughPlayerLevelMenu(int level)
    {
        Open<CNotEnoughPlayerLevelMenu>(EMenuId.NotEnoughPlayerLevel, menu => menu.SetupUnlockLevel(level));
        // Fetched after Open, so the caller gets the menu that was just set up and can still call
        // SetSourceMenu on it.
        return GetMenu<CNotEnoughPlayerLevelMenu>(EMenuId.NotEnoughPlayerLevel)!;
    }
}
