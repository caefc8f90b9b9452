using ServerData;

namespace Client;

// What the player asks of the menus, before they are there. Whoever brings one of these classes deletes it here.

public abstract class CCompleteTaskData;

public sealed class CCompletePlayTimeData(CPlayTimeRewards.CPlayTimeReward reward, CPlayTimeCounter playTimeCounter) : CCompleteTaskData
{
    public CPlayTimeRewards.CPlayTimeReward Reward { get; } = reward;
    public CPlayTimeCounter PlayTimeCounter { get; } = playTimeCounter;
}

/// <param name="questId">Belongs to the enumeration of the type.</param>
public sealed class CCompleteQuestData(EQuestType questType, int questId) : CCompleteTaskData
{
    public EQuestType QuestType { get; } = questType;
    public int QuestId { get; } = questId;
}

public sealed class CCompleteProgressionQuestData(CPlayer player, CProgressionQuestConfig missionConfig) : CCompleteTaskData
{
    public CPlayer Player { get; } = player;
    public CProgressionQuestConfig MissionConfig { get; } = missionConfig;
}

public sealed class CCompleteTasksWrapper
{
    public bool canShowTasks;
    public bool isActive;

    public CCompleteTasksWrapper(CPlayer player, CQrTutorial tutorial)
    {
    }

    public void RegisterHeroPassQuests()
    {
    }
}
