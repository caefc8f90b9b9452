/*
 * Describes two kinds of completed work for the banner: a hero pass quest and a pass reward. Each
 * supplies the texts and the way to its reward. The base class's OpenMenu calls Open in the main
 * menu, but from a fight it calls ChooseTab and remembers Menu, so a change of destination has to
 * be made in all three.
 */
using ServerData;

namespace Client;

/// <summary>A quest of the hero pass.</summary>
public sealed class CCompleteHeroPassQuest(CBaseHeroPassQuestConfig heroPassQuest) : CCompleteTaskData
{
    protected override EMenuId Menu => EMenuId.HeroPassMenu;

    public override string GetName(CQrTranslation translation) => translation.GetText("CompleteTaskData.HeroPassQuest.Name");

    public override string GetDescription(CQrTranslation translation) => translation.GetHeroPassQuestDescription(heroPassQuest);

    protected override void Open(CMainMenuManager mainMenu) => mainMenu.OpenHeroPassMenu(EHeroPassMenuTab.PassQuests);

    protected override void ChooseTab(CPersistentMenuManager persistentMenuManager) => persistentMenuManager.HeroPassMenuTab = EHeroPassMenuTab.PassQuests;
}

/// <summary>A reward of a pass.</summary>
public sealed class CCompletePassRewardsData(EPassRewardId passId) : CCompleteTaskData
{
    public EPassRewardId PassId { get; } = passId;

    protected override EMenuId Menu => EMenuId.LeagueMenu;

    /// <summary>
    /// The enum member's name is part of the key: LeaguePass looks up
    /// CompleteTaskData.LeaguePass.Name, so renaming the member changes the text that is found.
    /// </summary>
    public override string GetName(CQrTranslation translation) => translation.GetText($"CompleteTaskData.{PassId}.Name");

    public override string GetDescription(CQrTranslation translation) => translation.GetText($"CompleteTaskData.{PassId}.Description");

    protected override void Open(CMainMenuManager mainMenu)
    {
        if (PassId == EPassRewardId.LeaguePass)
            mainMenu.OpenLeagueMenu(EMenuId.None, ELeagueMenuTabId.LeaguePass);
    }

    protected override void ChooseTab(CPersistentMenuManager persistentMenuManager) => persistentMenuManager.LeagueMenuTabId = ELeagueMenuTabId.LeaguePass;
}
