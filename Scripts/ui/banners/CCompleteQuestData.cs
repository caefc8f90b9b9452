using ServerData;

namespace Client;

/// <summary>A quest of a day, a week or a month.</summary>
/// <param name="questId">Belongs to the enumeration of the type.</param>
public sealed class CCompleteQuestData(EQuestType questType, int questId) : CCompleteTaskData
{
    public EQuestType QuestType { get; } = questType;
    public int QuestId { get; } = questId;

    protected override EMenuId Menu => EMenuId.QuestsMenu;

    private CQuestsMenu.ETaskTabId Tab => QuestType switch
    {
        EQuestType.Daily => CQuestsMenu.ETaskTabId.DailyQuests,
        EQuestType.Weekly => CQuestsMenu.ETaskTabId.WeeklyQuests,
        EQuestType.Monthly => CQuestsMenu.ETaskTabId.MonthlyQuests,
        EQuestType.Special => CQuestsMenu.ETaskTabId.SpecialQuests,
        _ => CQuestsMenu.ETaskTabId.None,
    };

    public override string GetName(CQrTranslation translation) => translation.GetText($"CompleteTaskData.{QuestType}Quest.Name");

    public override string GetDescription(CQrTranslation translation) => translation.GetQuestDescription((int)QuestType, QuestId);

    protected override void Open(CMainMenuManager mainMenu) => mainMenu.OpenQuestsMenu(Tab);

    protected override void ChooseTab(CPersistentMenuManager persistentMenuManager) => persistentMenuManager.QuestsMenuTab = Tab;
}

/// <summary>A mission of the chain.</summary>
public sealed class CCompleteProgressionQuestData(CPlayer player, CProgressionQuestConfig missionConfig) : CCompleteTaskData
{
    public CProgressionQuestConfig MissionConfig { get; } = missionConfig;

    /// <summary>False once the player has gone on to another mission.</summary>
    public bool IsCurrent => player.ProgressionQuests.CurrentProgressionQuest.Index == MissionConfig.Index;

    /// <summary>Such a mission is among the first, and the player has to learn where its reward is.</summary>
    public bool IsInFirstChapter =>
        MissionConfig is CCompleteCampaignStageProgressionQuestConfig { DifficultyId: ECampaignDifficultyId.Normal, DungeonId: ECampaignChapterId.Chapter1 };

    protected override EMenuId Menu => EMenuId.QuestsMenu;

    public override string GetName(CQrTranslation translation) => translation.GetCompleteProgressionNotificationName();

    public override string GetDescription(CQrTranslation translation) => translation.GetProgressionQuestDescription(MissionConfig, player);

    protected override void Open(CMainMenuManager mainMenu) => mainMenu.OpenQuestsMenu(CQuestsMenu.ETaskTabId.Missions);

    protected override void ChooseTab(CPersistentMenuManager persistentMenuManager) => persistentMenuManager.QuestsMenuTab = CQuestsMenu.ETaskTabId.Missions;
}
