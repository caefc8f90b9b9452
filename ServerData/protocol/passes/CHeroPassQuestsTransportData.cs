namespace ServerData;

/// <summary>The quests of the hero pass, named by their text ids.</summary>
public sealed class CHeroPassQuestsTransportData(CTaskTransportData[]? quests, bool isQuestsRefreshed)
{
    /// <summary>Null or empty when nothing has changed.</summary>
    public CTaskTransportData[]? Quests { get; private set; } = quests;

    public bool IsQuestsRefreshed { get; private set; } = isQuestsRefreshed;
}
