/*
 * Lays out the table of the game's configs by kind. Enabling the object builds the table anew,
 * with an empty entry for each type that the nested comparator lists, and the same comparator goes
 * into the table's constructor. Managers derived from CConfigManager ask for their kind when they
 * are injected and throw if they get null.
 */
using VornEngine;

namespace Client;

/// <summary>The configs of the game.</summary>
public sealed class CQrConfigsManager : CConfigsManager<CQrConfigsManager>
{
    protected override void OnEnable()
    {
        var comparator = new CConfigComparator();
        ConfigDictionary = new(comparator);
        // Add refuses a key that is there already, so a type listed twice in ConfigTypes would
        // throw here.
        foreach (var kind in comparator.ConfigTypes)
            ConfigDictionary.Add(kind, []);
    }

    /// <summary>Every kind of config has its line here.</summary>
    public sealed class CConfigComparator : CConfigComparatorBase
    {
        public override Type[] ConfigTypes { get; } =
        [
            typeof(CAudioClipConfig),
            typeof(CAudioGroupConfig),
            typeof(CCurrencyConfig),
            typeof(CCampaignChapterConfig),
            typeof(CItemsDungeonConfig),
            typeof(CCurrencyRewardCustomIconConfig),
            typeof(CDailyRewardsFinalRewardCustomIconConfig),
            typeof(CAvatarConfig),
            typeof(CHeroConfig),
            typeof(CAffinityConfig),
            typeof(CFactionConfig),
            typeof(CHeroRoleConfig),
            typeof(CRarityConfig),
            typeof(CDivisionConfig),
            typeof(CSceneConfig),
            typeof(CSkillConfig),
            typeof(CBuffConfig),
            typeof(CFightLayoutConfig),
            typeof(CMarkerConfig),
            typeof(CAgentConfig),
            typeof(CCharacterModelConfig),
            typeof(CProjectileConfig),
            typeof(CVisualEffectConfig),
            typeof(CCommonVisualEffectConfig),
            typeof(CAnimationConfig),
        ];
    }
}
