namespace ServerData;

/// <summary>Adds sections to the quests of the hero pass.</summary>
public sealed class CHeroPassSectionsQuestsBuilder(List<CHeroPassSectionQuests> sectionsQuests)
{
    /// <param name="maxGeneratedQuests">How many quests of the section a player gets at most.</param>
    public CHeroPassSectionQuests AddSection(int maxGeneratedQuests)
    {
        sectionsQuests.Add(new CHeroPassSectionQuests(maxGeneratedQuests));
        return sectionsQuests[^1];
    }
}
