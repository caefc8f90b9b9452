/*
 * Keeps three lists of quests, for the day, the week and the month, and draws them anew from the
 * configuration. Count spreads a deed over the lists, and each quest that reaches its goal raises
 * the one quest in its list that is about all others. Claim checks the goal, pays the rewards and
 * reports further deeds, which go through the player. Renew, FollowCalendar and RenewAll decide
 * when a list is replaced, and ToRecord reports each list's newness once.
 */
using System.Globalization;
using ServerData;

namespace Server;

/// <summary>The player's quests of the day, the week and the month.</summary>
public sealed class Quests(Player player) : PlayerPart(player)
{
    public List<QuestTask> Daily { get; } = [];
    public List<QuestTask> Weekly { get; } = [];
    public List<QuestTask> Monthly { get; } = [];
    public bool IsDailyNew { get; private set; }
    public bool IsWeeklyNew { get; private set; }
    public bool IsMonthlyNew { get; private set; }

    /// <summary>The last week and month whose quests were handed out.</summary>
    public int Week { get; private set; } = -1;
    public int Month { get; private set; } = -1;

    /// <summary>See <see cref="Periods"/>.</summary>
    public HashSet<int> SameWeeks { get; } = [];

    /// <inheritdoc cref="SameWeeks"/>
    public HashSet<int> SameMonths { get; } = [];

    /// <summary>
    /// False when the quest about all others is not among today's quests.
    /// </summary>
    public bool IsDayComplete =>
        Find(EQuestType.Daily, AllOthers(EQuestType.Daily)) is { } all && all.Done >= GoalOf(EQuestType.Daily, all);

    /// <summary>Begins a new day.</summary>
    public void Renew() => Draw(EQuestType.Daily);

    /// <summary>Begins a new week or month, if there is one.</summary>
    public void FollowCalendar()
    {
        // Read once, so that week and month are judged by the same moment and the same values are
        // remembered below.
        var now = Player.Now.Ahead;
        if (Periods.Begins(now.Week, Week, SameWeeks))
            Draw(EQuestType.Weekly);
        if (Periods.Begins(now.Month, Month, SameMonths))
            Draw(EQuestType.Monthly);
        (Week, Month) = (now.Week, now.Month);
    }

    /// <summary>
    /// Leaves Week and Month as they are, so FollowCalendar still compares with the periods it
    /// noted last.
    /// </summary>
    public void RenewAll()
    {
        Draw(EQuestType.Daily);
        Draw(EQuestType.Weekly);
        Draw(EQuestType.Monthly);
    }

    public void Count(CDeed deed)
    {
        foreach (var id in deed.Daily)
            Count(EQuestType.Daily, (int)id, deed.Count);
        foreach (var id in deed.Weekly)
            Count(EQuestType.Weekly, (int)id, deed.Count);
        foreach (var id in deed.Monthly)
            Count(EQuestType.Monthly, (int)id, deed.Count);
    }

    public void Claim(CClaimQuestRewardsHitRecord record)
    {
        // A quest that was not drawn for this player cannot be claimed, even if the configuration
        // knows it.
        var quest = Find(record.QuestType, record.QuestId) ?? throw new Refusal($"The player has no quest {record.QuestId}");
        var byVideo = record.RewardedVideoInfo.UseRewardedVideo;
        // Only daily quests pay a second time for a video.
        Refusal.Unless(!byVideo || record.QuestType == EQuestType.Daily);
        // Throws when the goal is not reached or this kind of claim was made before, so it must
        // come before the rewards.
        quest.Claim(GoalOf(record.QuestType, quest), byVideo);
        foreach (var reward in RulesOf(record.QuestType, record.QuestId).Rewards)
            Player.Receive(reward);

        // A claim by video ends here: it reports neither a claimed day nor a claimed week, and
        // draws no new list.
        if (byVideo)
        {
            Player.Count(CDeeds.VideoWatched());
            return;
        }
        if (record.QuestType == EQuestType.Daily && record.QuestId == (int)EDailyQuestId.CompleteAllDailyQuests)
            Player.Count(CDeeds.DayClaimed());
        if (record.QuestType == EQuestType.Weekly && record.QuestId == (int)EWeeklyQuestId.ClaimAllWeeklyRewards)
            Player.Count(CDeeds.WeekClaimed());

        // Who has everything of a week or a month need not wait for the next one.
        if (record.QuestType != EQuestType.Daily && ListOf(record.QuestType).TrueForAll(other => other.IsClaimed))
            Draw(record.QuestType);
    }

    /// <summary>
    /// Adds the whole goal, which QuestTask.Add caps. It takes the usual way through Count, so the
    /// level that unlocks quests still applies and the quest about all others moves too.
    /// </summary>
    public void CompleteForDeveloper(EQuestType type, int id)
    {
        if (Find(type, id) is { } quest)
            Count(type, id, GoalOf(type, quest));
    }

    public CPlayerQuestsTransportData ToRecord()
    {
        var record = new CPlayerQuestsTransportData(
            ToRecords(Daily), ToRecords(Weekly), ToRecords(Monthly), [], IsDailyNew, IsWeeklyNew, IsMonthlyNew);
        // Cleared only after the record has taken the flags, so the next record no longer calls
        // the same quests new.
        IsDailyNew = IsWeeklyNew = IsMonthlyNew = false;
        return record;
    }

    private void Draw(EQuestType type)
    {
        var rules = CGameValuesConfig.Quests;
        switch (type)
        {
            case EQuestType.Daily:
                IsDailyNew = true;
                Draw(Daily, rules.DailyQuestConfigs);
                break;
            case EQuestType.Weekly:
                IsWeeklyNew = true;
                Draw(Weekly, rules.WeeklyQuestConfigs);
                break;
            case EQuestType.Monthly:
                IsMonthlyNew = true;
                Draw(Monthly, rules.MonthlyQuestConfigs);
                break;
        }
    }

    /// <summary>
    /// Throws away the old list with its progress and claims. Both ends of the level range are
    /// included, and the level at the time of drawing decides. Ids are stored as int, so one
    /// QuestTask serves all three enums.
    /// </summary>
    private void Draw<TId>(List<QuestTask> list, IEnumerable<CBaseQuestConfig<TId>> rules) where TId : struct, Enum
    {
        list.Clear();
        list.AddRange(rules.Where(quest => quest.MinPlayerLevel <= Player.Level && Player.Level <= quest.MaxPlayerLevel)
            .Select(quest => new QuestTask { Id = Convert.ToInt32(quest.Id, CultureInfo.InvariantCulture) }));
    }

    private void Count(EQuestType type, int id, int count)
    {
        // Add is true only on the call that reaches the goal, so each quest raises the one about
        // all others just once.
        if (Player.Level < CPlayerLevelConfig.QuestsUnlockedPlayerLevel || Find(type, id) is not { } quest || !quest.Add(count, GoalOf(type, quest)))
            return;

        // The quest about all others counts past its goal, as in the game.
        if (Find(type, AllOthers(type)) is not { } all || all == quest)
            return;

        // With six daily quests the goal is 5, so the fifth of the others to be completed reports
        // the day as completed.
        all.Done++;
        if (type == EQuestType.Daily && all.Done >= GoalOf(type, all))
            Player.Count(CDeeds.DayCompleted());
    }

    private QuestTask? Find(EQuestType type, int id) => ListOf(type).Find(quest => quest.Id == id);

    private List<QuestTask> ListOf(EQuestType type) => type switch
    {
        EQuestType.Daily => Daily,
        EQuestType.Weekly => Weekly,
        EQuestType.Monthly => Monthly,
        _ => [],
    };

    private static int AllOthers(EQuestType type) => type switch
    {
        EQuestType.Daily => (int)EDailyQuestId.CompleteAllDailyQuests,
        EQuestType.Weekly => (int)EWeeklyQuestId.ClaimAllWeeklyRewards,
        _ => (int)EMonthlyQuestId.ClaimAllMonthlyRewards,
    };

    /// <summary>
    /// The quest about all others has no fixed goal here: it is the length of the list without
    /// itself, so it follows how many quests the player's level allowed.
    /// </summary>
    private int GoalOf(EQuestType type, QuestTask quest) => quest.Id == AllOthers(type) ? ListOf(type).Count - 1 : RulesOf(type, quest.Id).Count;

    /// <summary>
    /// Brings the three config types, which differ in their id enum, to one shape. Anything but
    /// daily and weekly is looked up as monthly.
    /// </summary>
    private static (int Count, IReward[] Rewards) RulesOf(EQuestType type, int id)
    {
        var rules = CGameValuesConfig.Quests;
        return type switch
        {
            EQuestType.Daily => Of(rules.GetDailyQuestConfig((EDailyQuestId)id)),
            EQuestType.Weekly => Of(rules.GetWeeklyQuestConfig((EWeeklyQuestId)id)),
            _ => Of(rules.GetMonthlyQuestConfig((EMonthlyQuestId)id)),
        };

        static (int, IReward[]) Of<TId>(CBaseQuestConfig<TId> quest) where TId : struct, Enum => (quest.Count, quest.Rewards);
    }

    private static CTaskTransportData[] ToRecords(List<QuestTask> quests) => [.. quests.Select(quest => quest.ToRecord())];
}
