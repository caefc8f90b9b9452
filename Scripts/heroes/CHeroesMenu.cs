using ServerData;

namespace Client;

/// <summary>The player looks at heroes, feeds them and improves their equipment.</summary>
public sealed partial class CHeroesMenu : CMenu
{
    /// <summary>The tab that the next opening begins with; none for the usual one.</summary>
    public int? forceDefaultTabIndex;

    public void SetHeroModelHolder(CHeroModelHolder holder)
    {
    }

    public void TrySetDefaultHero(CHero? hero)
    {
    }

    public void OpenMenuWithForcedLevelUpItem(EItemType itemType)
    {
    }
}
