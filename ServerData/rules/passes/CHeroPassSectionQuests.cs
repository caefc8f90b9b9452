using VornEngine;

namespace ServerData;

/// <summary>Quests of which the player gets some.</summary>
public sealed class CHeroPassSectionQuests(int maxCountGeneratedQuests)
{
    private readonly List<CBaseHeroPassQuestConfig> quests = [];

    public IReadOnlyList<CBaseHeroPassQuestConfig> Quests => quests;

    public CHeroPassSectionQuests AddQuest(CBaseHeroPassQuestConfig newQuest, int unlockLevel, int weightProbability)
    {
        newQuest.SetUnlockPlayerLevel(unlockLevel);
        newQuest.SetGeneratedWeightProbability(weightProbability);
        quests.Add(newQuest);
        return this;
    }

    /// <summary>Draws from the shared generator. Set its seed before if the draw must come out the same again.</summary>
    public List<CBaseHeroPassQuestConfig> GetRandomGeneratedQuests(int playerLevel)
    {
        var unlocked = quests.FindAll(quest => quest.UnlockPlayerLevel <= playerLevel);
        return CWeightedProbability.GetRandomItems(unlocked, count: Math.Min(maxCountGeneratedQuests, unlocked.Count));
    }

    /// <summary>Null for a quest of another section.</summary>
    public CBaseHeroPassQuestConfig? GetQuestById(string id) => quests.Find(quest => quest.GetId() == id);
}
