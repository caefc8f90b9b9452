using Engine;
using VornEngine;

namespace Client;

public class CVisualEffectConfig : CConfig<EVisualEffectId>, IIHaveBundleLinks
{
    /// <summary>The template of its own name, if the file does not say otherwise.</summary>
    [Authored] private SBundleLink visualEffectLink;

    /// <summary>Seconds of game time. 0 lasts until somebody ends it.</summary>
    [Authored] private float effectTime;

    /// <summary>Keeps its pace whatever the game's speed is.</summary>
    [Authored] private bool ignoreTimeScale;

    public SBundleLink VisualEffectLink => visualEffectLink;
    public float EffectTime => effectTime;
    public bool IgnoreTimeScale => ignoreTimeScale;

    protected override void OnEnable() => visualEffectLink = CBundleLinks.Or(visualEffectLink, EBundleId.Game, $"Effects/{Id}");

    public virtual SBundleLink[] GetBundleLinks() => [visualEffectLink];

    public virtual void RegisterPoolData(CPoolData poolData, int count) => poolData.AddVisualEffect(this, count);

    public virtual void RegisterData(CBundleData bundleData) => bundleData.AddBundle(visualEffectLink.BundleId);
}
