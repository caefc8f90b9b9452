using Engine;
using VornEngine;

namespace Client;

/// <summary>One movement of a figure. Its clip is only there between loading and clearing.</summary>
public class CAnimationConfig : Asset, IIHaveBundleLinks, IPoolDataRegistrable
{
    [Authored] private SBundleLink animationLink;

    /// <summary>A movement that the figure has by itself. Nobody needs to list those.</summary>
    /// <param name="audios">What is heard at the moments that the clip marks.</param>
    public static CAnimationConfig OfFigure(SBundleLink figure, string clip, params CAudioClipConfig[] audios)
    {
        var config = audios.Length == 0 ? new CAnimationConfig() : new CAudioAnimationConfig { Audios = audios };
        config.Name = $"{figure.Object.FileName}/{clip}";
        config.animationLink = new SBundleLink(figure.BundleId, SBundleObject.CrateFromAssetName(config.Name));
        return config;
    }

    public SBundleLink AnimationLink => animationLink;
    public AnimationClip? LoadedAnimation { get; set; }

    public virtual SBundleLink[] GetBundleLinks() => [animationLink];

    public virtual void RegisterPoolData(CPoolData poolData, int maxEnemyCount, int maxAllyCount) => poolData.AddAnimationConfig(this);

    public virtual void RegisterData(CBundleData bundleData) => bundleData.AddBundle(animationLink.BundleId);
}
