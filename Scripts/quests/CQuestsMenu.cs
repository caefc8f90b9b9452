namespace Client;

/// <summary>The player follows missions and quests.</summary>
public sealed partial class CQuestsMenu : CMenu
{
    public void SetActiveTab(ETaskTabId tab)
    {
    }
}
