/*
 * Leads from each source button to its screen. Destinations that the player's level still locks
 * open an explanation instead. The others set isLeaving, which MenuCloseEnd reads to decide
 * whether the screen below is closed too. When a summoned hero's scene is showing, the shop,
 * campaign and trader wait until CSummoningMenu has returned that scene, and open from its
 * callback.
 */
using ServerData;

namespace Client;

// Where the buttons lead.
public sealed partial class CNotEnoughCurrencyMenu
{
    /// <summary>The shop counts its tabs from 0, one below these.</summary>
    private enum EShopTab
    {
        None = 0,
        CrystalPacks = 1,
        CrystalShop = 2,
        SpecialOffers = 3,
    }

    /// <summary>
    /// Null unless the summoning menu exists and is showing its hero scene, so callers can use it
    /// as both the test and the menu.
    /// </summary>
    private CSummoningMenu? SummonedHero => mainMenuManager.GetExistingMenu<CSummoningMenu>((int)EMenuId.SummoningMenu) is { IsHeroScene: true } menu ? menu : null;

    private static EShopTab GetShopTab(ECurrencyId currency) => currency switch
    {
        ECurrencyId.Hc => EShopTab.CrystalPacks,
        ECurrencyId.Gold or ECurrencyId.MultiBattle or ECurrencyId.HeroXpNectar => EShopTab.CrystalShop,
        ECurrencyId.ScrollCommon or ECurrencyId.ScrollUncommon or ECurrencyId.ScrollRare => EShopTab.CrystalShop,
        ECurrencyId.ScrollEpic => EShopTab.SpecialOffers,
        ECurrencyId.Ambrosia2Rank or ECurrencyId.Ambrosia3Rank or ECurrencyId.Ambrosia4Rank or ECurrencyId.Ambrosia5Rank => EShopTab.CrystalShop,
        _ => EShopTab.None,
    };

    private void OpenShopMenu()
    {
        // If the player came from the shop, the shop is the destination and must not be closed as
        // the screen below.
        isLeaving = sourceMenu != EMenuId.ShopMenu;
        if (SummonedHero is not { } summoning)
        {
            GoToShop();
            return;
        }
        mainMenuManager.CloseMenu(EMenuId.NotEnoughCurrency);
        summoning.ReturnHeroScene(GoToShop);
    }

    private void GoToShop()
    {
        // CrystalPacks becomes tab 0 and SpecialOffers tab 2; a currency without a tab of its own
        // gives -1.
        var tab = (int)GetShopTab(currencyData.Id) - 1;
        mainMenuManager.CloseMenu(EMenuId.NotEnoughCurrency);
        // A shop that is already open only switches its tab; otherwise it is opened on that tab.
        if (mainMenuManager.GetExistingMenu<CShopMenu>((int)EMenuId.ShopMenu) is { IsActive: true } shop)
            shop.OpenMenuWithForcedDefaultTab(tab, currencyData.Id);
        else
            mainMenuManager.OpenShopMenu(null, tab, currencyData.Id);
    }

    private void OpenCampaignModeMenu() => LeaveFor(closeCurrent => mainMenuManager.OpenActSelectMenu(EGameMode.Campaign, closeCurrent, null, null));

    private void OpenItemDungeonsModeMenu()
    {
        if (!player.LevelProgress.IsItemDungeonsUnlocked)
        {
            ExplainLevel(CPlayerLevelConfig.ItemDungeonsUnlockedPlayerLevel);
            return;
        }

        isLeaving = true;
        var dungeons = player.GameModes.ItemDungeons;
        // Index 0 is a valid dungeon, so only null falls back to the one played last.
        var dungeon = itemDungeonIndex is { } index ? dungeons.Dungeons.Get(index) : dungeons.GetLastPlayedDungeon();
        mainMenuManager.OpenStageSelectMenu(EGameMode.ItemDungeons, dungeon, null, closeCurrentMenu: true, -1);
    }

    private void OpenTraderMenu()
    {
        if (player.LevelProgress.IsTraderUnlocked)
            LeaveFor(mainMenuManager.TryOpenTraderMenu);
        else
            ExplainLevel(CPlayerLevelConfig.TraderUnlockedPlayerLevel);
    }

    private void OpenLeaguePassMenu()
    {
        isLeaving = true;
        mainMenuManager.OpenLeagueMenu(EMenuId.None, ELeagueMenuTabId.LeaguePass);
    }

    /// <summary>
    /// Leaves isLeaving unset, as the player is not going to a source, and tells the level menu
    /// which screen it came from.
    /// </summary>
    private void ExplainLevel(int level) => mainMenuManager.OpenNotEnoughPlayerLevelMenu(level).SetSourceMenu(sourceMenu);

    /// <param name="open">Gets whether it shall close the current menu.</param>
    private void LeaveFor(Action<bool> open)
    {
        // Set before anything closes, because MenuCloseEnd reads it and then clears it.
        isLeaving = true;
        if (SummonedHero is not { } summoning)
        {
            open(true);
            return;
        }
        mainMenuManager.CloseMenu(EMenuId.NotEnoughCurrency);
        // This menu has been closed above, so open is told not to close the current one; the
        // direct path passes true and leaves that to it.
        summoning.ReturnHeroScene(() => open(false));
    }
}
