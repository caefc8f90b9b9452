using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>One movement of a figure. Its clip is only there between loading and clearing.</summary>
public class CAnimationConfig : Asset, IIHaveBundleLinks, IPoolDataRegistrable
{
    [Authored] private SBundleLink animationLink;

    /// <summary>A movement that a hero's figure has by itself. Nobody needs to list those.</summary>
    public static CAnimationConfig OfFigure(EHeroId hero, string clip)
    {
        var name = $"{hero}/{clip}";
        return new CAnimationConfig { Name = name, animationLink = CBundleLinks.To(BundleOf(hero), name) };
    }

    public SBundleLink AnimationLink => animationLink;
    public AnimationClip? LoadedAnimation { get; set; }

    public virtual SBundleLink[] GetBundleLinks() => [animationLink];

    public virtual void RegisterPoolData(CPoolData poolData, int maxEnemyCount, int maxAllyCount) => poolData.AddAnimationConfig(this);

    public virtual void RegisterData(CBundleData bundleData) => bundleData.AddBundle(animationLink.BundleId);

    /// <summary>Each hero has a bundle, and both are numbered alike.</summary>
    private static EBundleId BundleOf(EHeroId hero) =>
        hero < EHeroId.HydraBoss ? EBundleId.HeroPeasant + (hero - EHeroId.Peasant) : EBundleId.HydraBoss + (hero - EHeroId.HydraBoss);
}
