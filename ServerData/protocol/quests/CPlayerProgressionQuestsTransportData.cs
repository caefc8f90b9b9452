namespace ServerData;

/// <summary>The player's place in the chain of missions.</summary>
public sealed class CPlayerProgressionQuestsTransportData(CTaskTransportData currentProgressionQuest, bool isUnlock)
{
    public CTaskTransportData CurrentProgressionQuest { get; private set; } = currentProgressionQuest;
    public bool IsUnlock { get; private set; } = isUnlock;
}
