namespace Client;

/// <summary>What the quests menu remembers for the whole run.</summary>
public sealed class CQuestMenuData
{
    public CQuestsMenu.ETaskTabId CurrentTab { get; set; } = CQuestsMenu.ETaskTabId.Missions;
}
