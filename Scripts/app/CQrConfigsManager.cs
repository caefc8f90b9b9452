/*
 * Sets up the store of configs with one empty collection for each kind of config. The nested
 * comparator serves twice: its ConfigTypes give the keys that OnEnable adds, and the dictionary
 * itself is built with it.
 */
using VornEngine;

namespace Client;

/// <summary>The configs of the game.</summary>
public sealed class CQrConfigsManager : CConfigsManager<CQrConfigsManager>
{
    /// <summary>
    /// Builds a new dictionary each time it runs, so whatever the former one held is no longer
    /// reachable through ConfigDictionary.
    /// </summary>
    protected override void OnEnable()
    {
        var comparator = new CConfigComparator();
        ConfigDictionary = new(comparator);
        foreach (var kind in comparator.ConfigTypes)
            ConfigDictionary.Add(kind, []);
    }

    /// <summary>Every kind of config has its line here.</summary>
    public sealed class CConfigComparator : CConfigComparatorBase
    {
        /// <summary>
        /// A kind missing here gets no entry in the dictionary. A kind listed twice would make Add
        /// throw in OnEnable, since a dictionary takes a key only once.
        /// </summary>
        public override Type[] ConfigTypes { get; } =
        [
            typeof(CHeroConfig),
            typeof(CSceneConfig),
            typeof(CSkillConfig),
            typeof(CFightLayoutConfig),
            typeof(CCurrencyConfig),
            typeof(CProjectileConfig),
            typeof(CAgentConfig),
            typeof(CCharacterModelConfig),
            typeof(CVisualEffectConfig),
            typeof(CFactionConfig),
            typeof(CAffinityConfig),
            typeof(CHeroRoleConfig),
            typeof(CRarityConfig),
            typeof(CBuffConfig),
            typeof(CMarkerConfig),
            typeof(CShopOfferConfig),
            typeof(CCommonVisualEffectConfig),
            typeof(CAudioClipConfig),
            typeof(CAnimationConfig),
            typeof(CCampaignChapterConfig),
            typeof(CItemsDungeonConfig),
            typeof(CAudioGroupConfig),
            typeof(CCurrencyRewardCustomIconConfig),
            typeof(CDailyRewardsFinalRewardCustomIconConfig),
            typeof(CDivisionConfig),
            typeof(CAvatarConfig),
        ];
    }
}
