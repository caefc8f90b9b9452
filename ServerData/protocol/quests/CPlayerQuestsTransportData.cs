namespace ServerData;

/// <summary>The quests of the day, the week, the month and of events, named by the ids of their lists.</summary>
public sealed class CPlayerQuestsTransportData(
    CTaskTransportData[] dailyQuests, CTaskTransportData[] weeklyQuests, CTaskTransportData[] monthlyQuests,
    CTaskTransportData[] specialQuests, bool isDailyQuestsGenerated, bool isWeeklyQuestsGenerated,
    bool isMonthlyQuestsGenerated)
{
    public CTaskTransportData[] DailyQuests { get; private set; } = dailyQuests;
    public CTaskTransportData[] WeeklyQuests { get; private set; } = weeklyQuests;
    public CTaskTransportData[] MonthlyQuests { get; private set; } = monthlyQuests;
    public CTaskTransportData[] SpecialQuests { get; private set; } = specialQuests;

    /// <summary>Drawn anew since the last connection, like the two below.</summary>
    public bool isDailyQuestsGenerated { get; private set; } = isDailyQuestsGenerated;

    public bool isWeeklyQuestsGenerated { get; private set; } = isWeeklyQuestsGenerated;
    public bool isMonthlyQuestsGenerated { get; private set; } = isMonthlyQuestsGenerated;
}
