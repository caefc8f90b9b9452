namespace Client;

/// <summary>The season's rewards and quests.</summary>
public sealed class CHeroPassMenu : CMenu
{
    public void SetActiveTab(EHeroPassMenuTab tab)
    {
    }
}
