/*
 * Opens the two pass menus and hands each its tab or pass id through a callback on the menu; only
 * the purchase menu is opened with hidesPlayer.
 */
using ServerData;

namespace Client;

public partial class CMainMenuManager
{
    /// <param name="activeTab">None keeps the tab that was open last.</param>
    public void OpenHeroPassMenu(EHeroPassMenuTab activeTab, bool closeCurrentMenu = false) =>
        Open<CHeroPassMenu>(EMenuId.HeroPassMenu, menu => menu.SetActiveTab(activeTab), closeCurrentMenu);

    public void OpenPurchasePremiumPassMenu(EPassRewardId passId) =>
        Open<CPurchasePremiumHeroPassMenu>(EMenuId.PurchasePremiumPassRewardsMenu, menu => menu.SetPassId(passId), hidesPlayer: true);
}
