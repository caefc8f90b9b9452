/*
 * Opens the menus around summoning: the scrolls at a chosen tab, their chances and rules, and the
 * grand ritual, which depends on the player's level.
 */
using ServerData;

namespace Client;

public partial class CMainMenuManager
{
    public void OpenSummoningMenu(EScrollRarity startScrollToShow)
    {
        // The currency overload turns what is no scroll into None, and this range stops it.
        // ScrollCommon arrives as Common, and each following currency one rarity higher.
        if (startScrollToShow is >= EScrollRarity.Common and <= EScrollRarity.Epic)
            Open<CSummoningMenu>(EMenuId.SummoningMenu, menu => menu.ShowScrollTab(startScrollToShow), closeCurrent: true);
    }

    /// <summary>Does nothing for a currency that is no scroll.</summary>
    public void OpenSummoningMenu(ECurrencyId startScrollToShow) => OpenSummoningMenu(
        startScrollToShow is >= ECurrencyId.ScrollCommon and <= ECurrencyId.ScrollEpic ? EScrollRarity.Common + (startScrollToShow - ECurrencyId.ScrollCommon) : EScrollRarity.None);

    public void OpenScrollProbabilitiesAndRulesMenu(EScrollRarity lastSeenScroll) =>
        Open<CScrollProbabilityAndRulesMenu>(EMenuId.ScrollRulesAndProbabilities, menu => menu.Initialize(lastSeenScroll), closeCurrent: true);

    public void OpenGrandRitualMenu() => OpenFromLevel(
        CPlayerLevelConfig.GrandRitualUnlockedPlayerLevel, player.LevelProgress.IsGrandRitualUnlocked, () => Open<CGrandRitualMenu>(EMenuId.GrandRitualMenu));
}
