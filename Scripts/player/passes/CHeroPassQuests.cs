using ServerData;
using VornEngine;

namespace Client;

/// <summary>The quests that bring points for the hero pass. The server chooses them each day; the game counts them in between.</summary>
public sealed class CHeroPassQuests(CPlayer player, CAnalytics analytics, CBattlePass battlePass, IReward.Factory rewardFactory)
{
    /// <summary>Something that the player did has completed a quest. The quest about all others is not announced.</summary>
    public readonly CEvent<CBaseHeroPassQuestConfig> OnTaskComplete = new();

    /// <summary>In the server's order. Each record of the server replaces them.</summary>
    public IReadOnlyList<CBaseHeroPassQuest> Quests { get; private set; } = [];

    private CBaseHeroPassQuest? QuestAboutAllOthers => Quests.FirstOrDefault(quest => quest.Id == EHeroPassQuestId.CompleteAllQuests);

    public void SetupTransportData(CHeroPassQuestsTransportData data)
    {
        if (data?.Quests is not { Length: > 0 } records)
            return;

        var quests = new List<CBaseHeroPassQuest>();
        foreach (var record in records)
        {
            if (CGameValuesConfig.BattlePassConfig.HeroPassQuests.GetHeroPassQuestById(record.StringId ?? "") is { } config)
                quests.Add(new CBaseHeroPassQuest(config, rewardFactory, record));
            else
                CDebug.LogError($"The rules do not know the hero pass quest {record.StringId} of the server");
        }
        Quests = quests;
        RefreshMaxCountTasks();
        if (!data.IsQuestsRefreshed)
            return;

        foreach (var quest in quests)
            quest.ReportGenerated(analytics);
        player.NoticeMarkerController.ShowMarker(EMenuMarkerId.NewDailyHeroPassQuests);
    }

    /// <summary>Counts what the player has done. <see cref="CPlayer.Count"/> counts it everywhere.</summary>
    public void Count(CDeed deed)
    {
        // What a quest brings about can bring new quests.
        var quests = Quests;
        for (var i = 0; i < quests.Count; i++)
            if (deed.HeroPass(quests[i].Config) is > 0 and var count && CanCount(quests[i]))
                Count(quests[i], count);
    }

    /// <summary>Without a premium pass some quests neither count nor pay.</summary>
    public bool IsLocked(CBaseHeroPassQuest quest) => !quest.IsFree && !battlePass.HeroPassRewards.HasAnyPremium;

    public bool CanClaim(CBaseHeroPassQuest quest) => quest.CanClaimRewards && !IsLocked(quest);

    public bool IsAllHeroPassQuestsComplete() => QuestAboutAllOthers is { IsComplete: true };

    public bool HasAnyCompletedQuests() => GetCountCompletedQuests() > 0;

    /// <summary>Those whose rewards wait.</summary>
    public int GetCountCompletedQuests()
    {
        var count = 0;
        for (var i = 0; i < Quests.Count; i++)
            count += CanClaim(Quests[i]) ? 1 : 0;
        return count;
    }

    /// <summary>The quest about all others asks only for those that the player can do.</summary>
    public void RefreshMaxCountTasks() => QuestAboutAllOthers?.SetMaxCountTasksCount(Quests.Count(quest => !IsLocked(quest)) - 1);

    private bool CanCount(CBaseHeroPassQuest quest) => (player.LevelProgress.IsHeroPassUnlocked || quest.Config.CountsBeforeHeroPass) && !IsLocked(quest);

    private void Count(CBaseHeroPassQuest quest, int count)
    {
        if (quest.IsComplete)
            return;

        quest.AddDoneTasksCount(count);
        if (!quest.IsComplete)
            return;

        quest.ReportRewardAvailable(analytics);
        if (QuestAboutAllOthers is { } all && all != quest)
            CountForQuestAboutAllOthers(all);
        OnTaskComplete.Invoke(quest.Config);
    }

    private void CountForQuestAboutAllOthers(CBaseHeroPassQuest all)
    {
        var wasComplete = all.IsComplete;
        all.AddDoneTasksCount(1);
        if (!all.IsComplete)
            return;

        player.Count(CDeeds.AllHeroPassQuestsCompleted());
        if (!wasComplete)
            all.ReportRewardAvailable(analytics);
    }
}
