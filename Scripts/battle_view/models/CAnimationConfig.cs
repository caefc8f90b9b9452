using Engine;
using VornEngine;

namespace Client;

/// <summary>One movement of a figure. Its clip is only there between loading and clearing.</summary>
public class CAnimationConfig : Asset, IIHaveBundleLinks, IPoolDataRegistrable
{
    [Authored] private SBundleLink animationLink;

    /// <summary>A movement that the figure has by itself. Nobody needs to list those.</summary>
    public static CAnimationConfig OfFigure(SBundleLink figure, string clip)
    {
        var name = $"{figure.Object.FileName}/{clip}";
        return new CAnimationConfig { Name = name, animationLink = new SBundleLink(figure.BundleId, SBundleObject.CrateFromAssetName(name)) };
    }

    public SBundleLink AnimationLink => animationLink;
    public AnimationClip? LoadedAnimation { get; set; }

    public virtual SBundleLink[] GetBundleLinks() => [animationLink];

    public virtual void RegisterPoolData(CPoolData poolData, int maxEnemyCount, int maxAllyCount) => poolData.AddAnimationConfig(this);

    public virtual void RegisterData(CBundleData bundleData) => bundleData.AddBundle(animationLink.BundleId);
}
