/*
 * Checks how daily, weekly and monthly quests and the missions count deeds, complete and announce
 * themselves. AtLevel builds a player whose record has a level and fresh quests, and GoTo moves
 * that player to a chosen mission by setting up its transport data. The tests then add progress
 * directly or through Count, and compare the counters with what the OnTaskComplete listeners have
 * heard.
 */
using Client;
using ServerData;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class QuestTests
{
    [Fact]
    public void The_last_quest_of_a_day_counts_for_the_week_and_the_month()
    {
        using var player = AtLevel(5);
        var quests = player.Client.Quests;
        var announced = new List<int>();
        quests.OnTaskComplete.AddListener((_, id) => announced.Add(id));
        // The quest about all others fills up by itself as they complete, so it is not driven by
        // hand.
        var others = quests.DailyQuests.Where(quest => !CPlayerQuests.IsAboutAll(quest)).ToArray();

        foreach (var quest in others)
        {
            Assert.False(quests.IsAllDailyQuestsCompleted());
            quests.AddDoneTaskCount(EQuestType.Daily, quest.IntId, 1);
            // A quest with three tasks would come to 1 + 3 = 4 here and must stay at 3. The call
            // after it meets a full quest and must neither count nor announce again.
            quests.AddDoneTaskCount(EQuestType.Daily, quest.IntId, quest.MaxTasksCount);        // one too many
            quests.AddDoneTaskCount(EQuestType.Daily, quest.IntId, 1);
            Assert.Equal(quest.MaxTasksCount, quest.DoneTasksCount);
        }

        Assert.True(quests.IsAllDailyQuestsCompleted());
        // Comparing the whole list shows that each of these quests was announced once and in
        // order, and that the quest about all of them was not announced here.
        Assert.Equal(others.Select(quest => quest.IntId), announced);
        Assert.Equal(1, quests.GetWeeklyQuest(EWeeklyQuestId.CompleteAllDailyQuestsXTimes)!.DoneTasksCount);
        Assert.Equal(1, quests.GetMonthlyQuest(EMonthlyQuestId.CompleteAllDailyQuestsXTimes)!.DoneTasksCount);
    }

    [Fact]
    public void Beginners_count_for_no_quests_and_unknown_quests_are_left_out()
    {
        using var player = AtLevel(3);
        player.Client.Count(CDeeds.FightStarted(EGameMode.Campaign));
        Assert.All(player.Client.Quests.DailyQuests, quest => Assert.Equal(0, quest.DoneTasksCount));

        // Has to be expected before SetupTransportData comes upon the unknown id 99.
        player.Game.Expect("CDailyQuest 99");
        var records = new[] { 1, 2, 99, 4 }.Select(id => new CTaskTransportData(id, 0, false, false, null)).ToArray();
        player.Client.Quests.SetupTransportData(new CPlayerQuestsTransportData(records, [], [], [], false, false, false));
        // Of the four records 99 is dropped, and the quest about all others does not count itself,
        // which leaves two.
        Assert.Equal(2, player.Client.Quests.GetDailyQuest(EDailyQuestId.CompleteAllDailyQuests)!.MaxTasksCount);
    }

    [Fact]
    public void A_mission_begins_with_what_has_been_done_before()
    {
        using var player = AtLevel(5);
        var missions = player.Client.ProgressionQuests;
        var stages = player.Client.GameModes.Campaign.Difficulties[0].Chapters.Get(0).Stages;
        // Four stages with three stars each give the 12 stars that the later mission must find.
        // The listener is added only after this loop, so it hears nothing of what the loop
        // completes.
        foreach (var stage in stages.Take(4))
            stage.Complete(3, 40);
        var announced = 0;
        missions.OnTaskComplete.AddListener(_ => announced++);

        // All stars of the first stage are there, so the mission for them is complete at once; then come 45 stars.
        GoTo(player, mission => mission is CPlayArenaBattlesProgressionQuestConfig);
        // Claiming the arena mission moves on to the next one, so CurrentProgressionQuest is
        // another mission on the following line.
        missions.CurrentProgressionQuest.SetClaimRewardsStatus(true);
        Assert.True(missions.CurrentProgressionQuest is { CanClaimRewards: true, Config: CCompleteStageOnMaxStarsProgressionQuestConfig });
        missions.CurrentProgressionQuest.SetClaimRewardsStatus(true);
        Assert.Equal((12, 45), (missions.CurrentProgressionQuest.DoneTasksCount, missions.CurrentProgressionQuest.MaxTasksCount));
        // A mission that is complete on arrival can be claimed but is not announced.
        Assert.Equal(0, announced);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void A_lesson_announces_its_mission_in_its_own_way(bool isLessonDone, int expected)
    {
        using var player = AtLevel(5, record =>
        {
            if (isLessonDone)
                record.DoneLessons.Add(ETutorialSequenceId.ShowCompleteNotification);
        });
        var announced = 0;
        player.Client.ProgressionQuests.OnTaskComplete.AddListener(_ => announced++);

        GoTo(player, mission => mission.Index == CTutorialConfig.ShowNotificationProgressionQuestIndex);
        Assert.True(player.Client.Count(CDeeds.CampaignStageWon(ECampaignDifficultyId.Normal, ECampaignChapterId.Chapter1, 6, 3, false)));
        Assert.Equal(expected, announced);
        // The weekly quest counts the mission in both cases; the lesson only decides whether the
        // listeners hear of it.
        Assert.Equal(1, player.Client.Quests.GetWeeklyQuest(EWeeklyQuestId.CompleteProgressionQuestXTimes)!.DoneTasksCount);
    }

    private static TestPlayer AtLevel(int level, Action<Server.Player>? before = null) => new(record =>
    {
        record.Level = level;
        record.Quests.RenewAll();
        // Runs last, so a test can change the record after level and quests are set.
        before?.Invoke(record);
    });

    private static void GoTo(TestPlayer player, Func<CProgressionQuestConfig, bool> isWanted)
    {
        var index = CGameValuesConfig.ProgressionQuestsConfig.ProgressionQuests.First(isWanted).Index;
        // The mission starts unclaimed with a stored count of 0. First throws if no mission fits,
        // so a changed configuration fails loudly.
        player.Client.ProgressionQuests.SetupTransportData(new(new CTaskTransportData(index, 0, false, false, null), isUnlock: true));
    }
}
