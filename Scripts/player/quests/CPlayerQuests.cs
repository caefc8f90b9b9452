/*
 * Keeps the player's four quest lists and counts on between two records of the server.
 * SetupTransportData rebuilds the lists from a record, SetupNewLists just the weekly and monthly
 * ones that are marked as generated, and both rely on Build to pair records with configs. Deeds
 * come in through Count and go on to AddDoneTaskCount, which raises the quest, the quest about all
 * others of its list and the analytics. A rebuild makes new quest objects, so one kept from before
 * it is no longer the one that counts.
 */
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The quests of the day, the week, the month and of events. The server chooses them; the game counts them in between.</summary>
public sealed class CPlayerQuests(CPlayer player, CAnalytics analytics, IReward.Factory rewardFactory)
{
    /// <summary>Something that the player did has completed a quest, whose id belongs to the enumeration of the type. The quest about all others of its list is not announced.</summary>
    public readonly CEvent<EQuestType, int> OnTaskComplete = new();

    // In the server's order. Each record of the server replaces them.
    public CDailyQuest[] DailyQuests { get; private set; } = [];
    public CWeeklyQuest[] WeeklyQuests { get; private set; } = [];
    public CMonthlyQuest[] MonthlyQuests { get; private set; } = [];
    public CSpecialQuest[] SpecialQuests { get; private set; } = [];

    /// <summary>Until then nothing counts.</summary>
    public bool IsAvailable => player.LevelProgress.IsQuestsUnlocked;

    private static CQuestsConfig Rules => CGameValuesConfig.Quests;

    public void SetupTransportData(CPlayerQuestsTransportData data)
    {
        // The old list is passed in before the property is overwritten, because Build compares old
        // and new counts. An id without a config gives null here, which Build logs and leaves out.
        DailyQuests = Build(data.DailyQuests, DailyQuests, record =>
            Rules.DailyQuestConfigs.Find(quest => (int)quest.Id == record.Id) is { } config ? new CDailyQuest(config, rewardFactory, record) : null);
        SetupWeek(data);
        SetupMonth(data);
        SpecialQuests = Build(data.SpecialQuests, SpecialQuests, record =>
            Rules.SpecialQuestConfigs.Find(quest => (int)quest.Id == record.Id) is { } config ? new CSpecialQuest(config, rewardFactory, record) : null);
        // The lists are already replaced at this point. The flag decides just about the marker and
        // the reports for new daily quests.
        if (!data.isDailyQuestsGenerated)
            return;

        player.NoticeMarkerController.ShowMarker(EMenuMarkerId.NewDailyQuests);
        Announce(DailyQuests);
    }

    /// <summary>Takes the lists that begin anew. In the others the player may have done more since the server looked.</summary>
    public void SetupNewLists(CPlayerQuestsTransportData data)
    {
        // Daily and special quests stay as they are here, whatever the record holds for them.
        if (data.isWeeklyQuestsGenerated)
            SetupWeek(data);
        if (data.isMonthlyQuestsGenerated)
            SetupMonth(data);
    }

    /// <summary>Counts what the player has done. <see cref="CPlayer.Count"/> counts it everywhere.</summary>
    public void Count(CDeed deed)
    {
        // A deed may name several quests, and each gets the full count. There is no loop for
        // special quests.
        foreach (var id in deed.Daily)
            AddDoneTaskCount(EQuestType.Daily, (int)id, deed.Count);
        foreach (var id in deed.Weekly)
            AddDoneTaskCount(EQuestType.Weekly, (int)id, deed.Count);
        foreach (var id in deed.Monthly)
            AddDoneTaskCount(EQuestType.Monthly, (int)id, deed.Count);
    }

    /// <param name="id">Belongs to the enumeration of the type.</param>
    public void AddDoneTaskCount(EQuestType questType, int id, int countTasks)
    {
        // The pattern fails for a missing quest as well as for a complete one, so a complete quest
        // is not raised any further and not announced again.
        if (!IsAvailable || questType == EQuestType.Special || Find(questType, id) is not { IsComplete: false } quest)
            return;

        // What the quest brings about counts before the quest itself, as on the server.
        if (quest.DoneTasksCount + countTasks >= quest.MaxTasksCount)
        {
            // The check looks ahead, as the quest itself is raised further down. With 3 of 5 done,
            // a count of 2 reaches 5 and gets here, a count of 1 does not.
            quest.ReportRewardAvailable(analytics);
            CountForQuestAboutAll(questType);
        }
        quest.AddDoneTasksCount(countTasks);
        if (quest.IsComplete)
            OnTaskComplete.Invoke(questType, id);
    }

    public CDailyQuest? GetDailyQuest(EDailyQuestId id) => Array.Find(DailyQuests, quest => quest.Id == id);
    public CWeeklyQuest? GetWeeklyQuest(EWeeklyQuestId id) => Array.Find(WeeklyQuests, quest => quest.Id == id);
    public CMonthlyQuest? GetMonthlyQuest(EMonthlyQuestId id) => Array.Find(MonthlyQuests, quest => quest.Id == id);

    public int GetDailyAvailableCountRewards() => DailyQuests.Count(quest => quest.CanClaimRewards);
    public int GetWeeklyAvailableCountRewards() => WeeklyQuests.Count(quest => quest.CanClaimRewards);
    public int GetMonthlyAvailableCountRewards() => MonthlyQuests.Count(quest => quest.CanClaimRewards);

    /// <summary>
    /// Special quests are not part of the sum.
    /// </summary>
    public int GetAllCountAvailableRewards() => GetDailyAvailableCountRewards() + GetWeeklyAvailableCountRewards() + GetMonthlyAvailableCountRewards();

    /// <summary>
    /// Also false while the daily list is empty or lacks this quest.
    /// </summary>
    public bool IsAllDailyQuestsCompleted() => GetDailyQuest(EDailyQuestId.CompleteAllDailyQuests) is { IsComplete: true };

    /// <summary>
    /// Hands out the arrays themselves, not copies. An unknown type gives an empty list, so a
    /// search in it finds nothing instead of failing.
    /// </summary>
    public CQuest[] ListOf(EQuestType type) => type switch
    {
        EQuestType.Daily => DailyQuests,
        EQuestType.Weekly => WeeklyQuests,
        EQuestType.Monthly => MonthlyQuests,
        EQuestType.Special => SpecialQuests,
        _ => [],
    };

    /// <summary>The quest that asks for all others of its list.</summary>
    public static bool IsAboutAll(CQuest quest) => quest switch
    {
        CDailyQuest daily => daily.Id == EDailyQuestId.CompleteAllDailyQuests,
        CWeeklyQuest weekly => weekly.Id == EWeeklyQuestId.ClaimAllWeeklyRewards,
        CMonthlyQuest monthly => monthly.Id == EMonthlyQuestId.ClaimAllMonthlyRewards,
        _ => false,
    };

    /// <summary>
    /// The type must pick the list first, since the same number can stand for different quests in
    /// different enumerations.
    /// </summary>
    private CQuest? Find(EQuestType type, int id) => Array.Find(ListOf(type), quest => quest.IntId == id);

    private void CountForQuestAboutAll(EQuestType type)
    {
        // A list without such a quest has nothing more to count.
        if (Array.Find(ListOf(type), IsAboutAll) is not { } all)
            return;

        all.IncrementDoneTasksCount();
        if (!all.IsComplete)
            return;

        all.ReportRewardAvailable(analytics);
        // A completed day is a deed of its own and can come back into Count, for example for
        // weekly quests. This happens before the daily quest that set it off has been raised.
        if (type == EQuestType.Daily)
            player.Count(CDeeds.DayCompleted());
    }

    private void SetupWeek(CPlayerQuestsTransportData data)
    {
        WeeklyQuests = Build(data.WeeklyQuests, WeeklyQuests, record =>
            Rules.WeeklyQuestConfigs.Find(quest => (int)quest.Id == record.Id) is { } config ? new CWeeklyQuest(config, rewardFactory, record) : null);
        if (data.isWeeklyQuestsGenerated)
            Announce(WeeklyQuests);
    }

    private void SetupMonth(CPlayerQuestsTransportData data)
    {
        MonthlyQuests = Build(data.MonthlyQuests, MonthlyQuests, record =>
            Rules.MonthlyQuestConfigs.Find(quest => (int)quest.Id == record.Id) is { } config ? new CMonthlyQuest(config, rewardFactory, record) : null);
        if (data.isMonthlyQuestsGenerated)
            Announce(MonthlyQuests);
    }

    private void Announce(CQuest[] quests)
    {
        foreach (var quest in quests)
            quest.ReportGenerated(analytics);
    }

    private TQuest[] Build<TQuest>(CTaskTransportData[] records, TQuest[] oldQuests, Func<CTaskTransportData, TQuest?> create) where TQuest : CQuest
    {
        var quests = new List<TQuest>();
        foreach (var record in records)
        {
            if (create(record) is not { } quest)
            {
                CDebug.LogError($"The rules do not know the {typeof(TQuest).Name} {record.Id} of the server");
                continue;
            }
            quests.Add(quest);
            // Reports a quest that was open here but is complete by the server's count, such as 3
            // of 5 before and 5 now. The limit comes from the old quest, because the new quest
            // about all others gets its own only after the loop. A quest that was not in the old
            // list is not reported.
            if (Array.Find(oldQuests, old => old.IntId == quest.IntId) is { IsComplete: false } old && quest.DoneTasksCount >= old.MaxTasksCount)
                quest.ReportRewardAvailable(analytics);
        }
        // The quest about all others does not count itself: in a list of 6 it asks for 5. Skipped
        // records are not in the list, so they do not raise the number.
        quests.FindLast(IsAboutAll)?.SetMaxCountTasksCount(quests.Count - 1);
        return [.. quests];
    }
}
