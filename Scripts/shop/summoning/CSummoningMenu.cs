using ServerData;

namespace Client;

/// <summary>The player turns scrolls into heroes.</summary>
public sealed class CSummoningMenu : CMenu
{
    /// <summary>That of the hero scene.</summary>
    public CHeroSceneCameraController? heroSceneCameraController;

    public void ShowScrollTab(EScrollRarity id)
    {
    }

    /// <summary>The scene in which summoned heroes arrive is there.</summary>
    public void SetHeroModelHolder(CHeroModelHolder holder)
    {
    }
}
