/*
 * Opens the menu in which a quest can be carried on. GoTo matches the type of the quest's config
 * and, where the type doesn't tell enough, its Id, then calls a helper or opens the menu itself.
 * FindHero and ScrollOf turn the conditions of a quest into the hero or the scroll to show. The
 * override of ComeBackLater makes the way back end on the quests tab of the hero pass.
 */
using ServerData;

namespace Client;

/// <summary>Leads from the quests of the hero pass to where they go on, and back to them.</summary>
public sealed class CHeroPassGuide(
    CMainMenuManager menus, CPersistentMenuManager persistentMenus, CPlayer player, CQuestMenuData data, CTooltipManager tooltips)
    : CTaskGuide(menus, persistentMenus, player, data, tooltips)
{
    /// <summary>The quest about all others leads nowhere.</summary>
    public void GoTo(CBaseHeroPassQuest quest)
    {
        // Cases are tried from top to bottom, so a narrow one must stand above the wider one it
        // belongs to. A config that fits none of them opens nothing.
        switch (quest.Config)
        {
            case CPlayStageHeroPassQuestConfig play: ToFights(play.GameMode); break;
            case CGetCountStarsInGameModeHeroPassQuestConfig stars: ToActs(stars.GameMode); break;
            case CWinPvpBattleInArenaWithLeastStreak or { Id: EHeroPassQuestId.WinPvpBattleWithoutLosses }: ToArena(); break;
            case CBuyOfferInTraderMenuHeroPassQuestConfig: ToTrader(); break;
            case CBuyShopOfferHeroPassQuestConfig: ToShop(); break;
            case CLevelUpItemHeroPassQuestConfig item: ToItems(item.ItemType); break;
            case CRankUpItemHeroPassQuestConfig item: ToItems(item.ItemType); break;
            // Levelling up looks for a hero below the maximum level, ranking up for one that has
            // reached it. FindHero gives null both when the quest sets no condition and when no
            // usable hero fits, so ToHeroes gets null in either case.
            case CLevelUpHeroHeroPassQuestConfig hero: ToHeroes(FindHero(hero.Affinity, hero.Rarity, hero.Role, isMaxLevel: false)); break;
            case CRankUpHeroHeroPassQuestConfig hero: ToHeroes(FindHero(hero.Affinity, hero.Rarity, hero.Role, isMaxLevel: true)); break;
            case CGetHeroRarityHeroPassQuestConfig hero: ToSummoning(ScrollOf(hero.Rarity)); break;
            case CIncreaseAffinityBonusInRespectMenuHeroPassQuestConfig: ToLeague(ELeagueMenuTabId.Respect); break;
            // Only the league pass leads to the league; an unlock quest with another PassRewardId
            // falls through to the next case and opens the rewards tab of the hero pass.
            case CUnlockPassRewardHeroPassQuestConfig { PassRewardId: EPassRewardId.LeaguePass }: ToLeague(ELeagueMenuTabId.LeaguePass); break;
            case CUnlockPassRewardHeroPassQuestConfig: Menus.GetMenu<CHeroPassMenu>(EMenuId.HeroPassMenu)!.SetActiveTab(EHeroPassMenuTab.PassRewards); break;
            case { Id: EHeroPassQuestId.GetHigherPlaceInLeagueRanking }: ToLeague(ELeagueMenuTabId.Ranking); break;
            case { Id: EHeroPassQuestId.WatchRewardedVideo }: Menus.OpenHintMenu(EMenuHintId.RewardedVideo); break;
            case { Id: EHeroPassQuestId.GetPlayTimeReward }:
                // The way back is set before the other menu opens.
                ComeBackLater();
                Menus.OpenPlayTimeRewardsMenu();
                break;
            case { Id: EHeroPassQuestId.CompleteDailyQuests }:
                ComeBackLater();
                Menus.OpenQuestsMenu(CQuestsMenu.ETaskTabId.DailyQuests);
                break;
        }
    }

    protected override void ComeBackLater() => PersistentMenus.SetMenusToShow(EMenuId.HeroPassMenu).SetBattlePassMenuTab(EHeroPassMenuTab.PassQuests);

    private void ToFights(EGameMode gameMode)
    {
        // Modes not named here, including any added later, lead to the campaign.
        if (gameMode == EGameMode.Arena)
            ToArena();
        else if (gameMode == EGameMode.ItemDungeons)
            ToActs(gameMode);
        else
            ToCampaign();
    }

    /// <summary>Null for a quest that takes any hero.</summary>
    private CHero? FindHero(EAffinity affinity, EHeroRarity rarity, EHeroRole role, bool isMaxLevel) =>
        (affinity, rarity, role) == (EAffinity.None, EHeroRarity.None, EHeroRole.None)
            ? null
            : Player.Heroes.HeroesList.Find(hero =>
                hero.CanBeUsed && hero.IsMaxLevel == isMaxLevel && affinity.Takes(hero.Affinity.Id) && rarity.Takes(hero.Rarity.Id) && role.Takes(hero.Role.Id));

    /// <summary>
    /// Epic and legendary share one scroll. A rarity that isn't listed, such as None, gets the
    /// common one.
    /// </summary>
    private static ECurrencyId ScrollOf(EHeroRarity rarity) => rarity switch
    {
        EHeroRarity.Uncommon => ECurrencyId.ScrollUncommon,
        EHeroRarity.Rare => ECurrencyId.ScrollRare,
        EHeroRarity.Epic or EHeroRarity.Legendary => ECurrencyId.ScrollEpic,
        _ => ECurrencyId.ScrollCommon,
    };
}
