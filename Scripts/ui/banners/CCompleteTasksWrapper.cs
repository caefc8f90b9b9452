using VornEngine;

namespace Client;

/// <summary>What the player has completed and not been told yet. It waits while a fight or a summoning has all attention.</summary>
public sealed class CCompleteTasksWrapper
{
    /// <summary>Something can be announced.</summary>
    public readonly CEvent OnTaskComplete = new();

    /// <summary>Lets the waiting out.</summary>
    public bool canShowTasks = true;

    /// <summary>Lets new ones in.</summary>
    public bool isActive = true;

    private readonly Queue<CCompleteTaskData> completeTasks = [];
    private readonly CPlayer player;

    /// <summary>It listens to parts of the player and to the lessons, which all live as long as it does.</summary>
    public CCompleteTasksWrapper(CPlayer player, ILessons lessons)
    {
        this.player = player;
        lessons.OnTaskCompleted.AddListener(SetEnableTasks);
        player.Quests.OnTaskComplete.AddListener((type, id) => AddCompleteTask(new CCompleteQuestData(type, id)));
        player.ProgressionQuests.OnTaskComplete.AddListener(mission => AddCompleteTask(new CCompleteProgressionQuestData(player, mission)));
        player.LeaguePassRewards.OnTaskComplete.AddListener(pass => AddCompleteTask(new CCompletePassRewardsData(pass)));
        player.PlayTimeRewards.OnCurrentTimeRewardIndexAvailable.AddListener(reward => AddCompleteTask(new CCompletePlayTimeData(reward)));
    }

    public int CountTasks => completeTasks.Count;

    /// <summary>Every connection brings a new hero pass.</summary>
    public void RegisterHeroPassQuests() => player.BattlePass.HeroPassQuests.OnTaskComplete.AddListener(quest => AddCompleteTask(new CCompleteHeroPassQuest(quest)));

    public void AddCompleteTask(CCompleteTaskData task)
    {
        if (!isActive)
            return;

        completeTasks.Enqueue(task);
        if (canShowTasks)
            OnTaskComplete.Invoke();
    }

    /// <summary>The oldest one; none while they are held back.</summary>
    public CCompleteTaskData? GetCompleteTask() => canShowTasks && completeTasks.TryDequeue(out var task) ? task : null;

    public void SetActive(bool state) => isActive = state;

    public void SetEnableTasksToShow(bool state) => canShowTasks = state;

    public void SetEnableTasks() => canShowTasks = true;
}
