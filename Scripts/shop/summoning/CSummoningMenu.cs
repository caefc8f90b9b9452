using ServerData;

namespace Client;

/// <summary>The player turns scrolls into heroes.</summary>
public sealed class CSummoningMenu : CMenu
{
    public void ShowScrollTab(EScrollRarity id)
    {
    }

    /// <summary>The scene in which summoned heroes arrive is there.</summary>
    public void SetHeroModelHolder(CHeroModelHolder holder)
    {
    }
}
