using ServerData;

namespace Client;

/// <summary>The player turns scrolls into heroes.</summary>
public sealed class CSummoningMenu : CMenu
{
    /// <summary>The scene of the scrolls is on its way.</summary>
    public bool IsSceneLoading => false;

    /// <summary>A summoned hero is being shown.</summary>
    public bool IsHeroScene => false;

    /// <summary>Goes back from the summoned hero to the scrolls.</summary>
    public void ReturnHeroScene(Action onReturned) => onReturned();

    /// <summary>That of the hero scene.</summary>
    public CHeroSceneCameraController? heroSceneCameraController;

    public void SummonHeroByGrandRitual(EScrollRarity scrollRarity, int rewardIndex)
    {
    }

    public void ShowScrollTab(EScrollRarity id)
    {
    }

    /// <summary>The scene in which summoned heroes arrive is there.</summary>
    public void SetHeroModelHolder(CHeroModelHolder holder)
    {
    }
}
