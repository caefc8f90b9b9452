using ServerData;
using VornEngine;

namespace Client;

/// <summary>The chain of missions, of which the player always has one.</summary>
public sealed class CProgressionQuests(
    CPlayer player, CAnalytics analytics, IReward.Factory rewardFactory, ILessons lessons, CQrFirebase firebase)
{
    /// <summary>During this mission arrows lead the way to its stage.</summary>
    private const int CompleteStageProgressionTutorialQuestIndex = 2;

    /// <summary>The server has named the mission anew.</summary>
    public readonly CEvent OnMissionRefresh = new();

    /// <summary>Something that the player did has completed the mission.</summary>
    public readonly CEvent<CProgressionQuestConfig> OnTaskComplete = new();

    /// <summary>There is another mission, or more of it is done.</summary>
    public readonly CEvent<CProgressionQuest> OnTaskChanged = new();

    /// <summary>The mission is still the old one.</summary>
    public readonly CEvent OnTaskClaimed = new();

    /// <summary>Null only before the first connection.</summary>
    public CProgressionQuest CurrentProgressionQuest { get; private set; } = null!;

    public bool IsUnlock { get; private set; } = true;

    /// <summary>The player has not seen yet that the mission has gone on.</summary>
    public bool HasNewProgress { get; private set; }

    private static CProgressionQuestsConfig Rules => CGameValuesConfig.ProgressionQuestsConfig;

    public void SetupTransportData(CPlayerProgressionQuestsTransportData data)
    {
        IsUnlock = data.IsUnlock;
        var record = data.CurrentProgressionQuest;
        CurrentProgressionQuest = CreateNewProgressionQuest(Rules.GetProgressionQuest(record.Id) ?? Rules.GetFirstProgressionQuest());
        CurrentProgressionQuest.SetupTransportData(record);
        OnMissionRefresh.Invoke();
        OnTaskChanged.Invoke(CurrentProgressionQuest);
    }

    public CProgressionQuest CreateNewProgressionQuest(CProgressionQuestConfig config) => new(player, rewardFactory, config, firebase);

    /// <summary>The mission that follows. It may be complete from the beginning. After the last one comes the last one.</summary>
    public CProgressionQuest GetNextProgressionQuest()
    {
        if (IsAllProgressionQuestsCompleted())
            return CurrentProgressionQuest;

        var next = CreateNewProgressionQuest(Rules.GetProgressionQuest(CurrentProgressionQuest.Index + 1)!);
        if (next.CheckProgressionQuestCompleted())
        {
            next.SetAsComplete();
            analytics.ProgressionQuestCompleted(next.Index);
        }
        return next;
    }

    public void ProgressionQuestClaimed()
    {
        OnTaskClaimed.Invoke();
        CurrentProgressionQuest = GetNextProgressionQuest();
        OnTaskChanged.Invoke(CurrentProgressionQuest);
    }

    /// <summary>Counts what the player has done. <see cref="CPlayer.Count"/> counts it everywhere.</summary>
    /// <returns>Whether this has completed the mission.</returns>
    public bool Count(CDeed deed) => deed.Mission(CurrentProgressionQuest.Config) is { } count && AddProgressionQuestDoneTasks(count);

    /// <returns>Whether this has completed the mission.</returns>
    public bool AddProgressionQuestDoneTasks(int count)
    {
        var mission = CurrentProgressionQuest;
        HasNewProgress = true;
        var wasComplete = mission.IsComplete;
        mission.AddDoneTasksCount(count);
        OnTaskChanged.Invoke(mission);
        if (wasComplete || !mission.IsComplete)
            return false;

        // A lesson announces this mission in its own way.
        var isAnnouncedByLesson = mission.Index == CTutorialConfig.ShowNotificationProgressionQuestIndex
            && !lessons.IsSequenceDone(ETutorialSequenceId.ShowCompleteNotification);
        if (!isAnnouncedByLesson)
            OnTaskComplete.Invoke(mission.Config);
        player.Quests.Count(CDeeds.MissionCompleted());
        return true;
    }

    public bool IsAllProgressionQuestsCompleted() =>
        CurrentProgressionQuest.IsComplete && CurrentProgressionQuest.Config == Rules.GetLastProgressionQuest();

    public bool CanShowTutorialArrowForCompleteStageProgressionQuest() =>
        CurrentProgressionQuest is { Index: CompleteStageProgressionTutorialQuestIndex, IsComplete: false };

    public void HideNewProgress() => HasNewProgress = false;

    public void SendAvailableProgressionQuestToAnalytics() => analytics.ProgressionQuestAvailable(CurrentProgressionQuest.Index);

    public void SendCompletedProgressionQuestToAnalytics() => analytics.ProgressionQuestCompleted(CurrentProgressionQuest.Index);

    public void SendClaimedRewardsToAnalytics(int missionId) => analytics.ProgressionQuestRewardClaimed(missionId);
}
