using System.Collections;
using Engine;

namespace Client;

/// <summary>What a hero is: rarity, faction and role in one row, which fits itself to their names.</summary>
public sealed class CHeroCoreInfo : Component
{
    [Authored] private HorizontalLayout generalLayoutGroup = null!;
    [Authored] private HorizontalLayout baseLayoutGroup = null!;
    [Authored] private ContentSizeFitter baseContentSizeFitter = null!;
    [Authored] private CRoleIcon heroRoleIcon = null!;
    [Authored] private CFactionIcon heroFactionIcon = null!;
    [Authored] private CRarityIcon heroRarity = null!;

    /// <summary>To be run as a routine.</summary>
    public IEnumerator ShowHeroInfo(CHero hero)
    {
        generalLayoutGroup.Enabled = baseLayoutGroup.Enabled = baseContentSizeFitter.Enabled = true;
        heroRoleIcon.SetRole(hero.Role);
        heroFactionIcon.SetFaction(hero.Faction);
        heroRarity.SetRarity(hero.Rarity);
        yield return Wait.EndOfFrame;
        baseContentSizeFitter.Enabled = baseLayoutGroup.Enabled = false;
        yield return Wait.EndOfFrame;
        generalLayoutGroup.Enabled = false;
    }
}
