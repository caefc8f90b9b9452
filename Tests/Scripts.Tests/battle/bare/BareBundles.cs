using Client;
using Engine;
using VornEngine;

namespace Scripts.Tests;

/// <summary>Hands out the bare figures and effects in place of those that have a look.</summary>
internal sealed class BareBundles : CBundleManagerBase
{
    public override T? LoadItem<T>(SBundleLink pBundleLink, EBundleCacheType pCacheItem, bool pLoadSubassets) where T : class
    {
        // Where nobody has a figure, nothing can move.
        if (typeof(T) == typeof(AnimationClip))
            return null;

        var name = pBundleLink.Object.FileName;
        var figure = Content.FindConfigs("Characters")!.Cast<CCharacterModelConfig>().FirstOrDefault(config => config.ModelPrefab.Object.FileName == name);
        return Content.Find<T>($"Bare/{(figure == null ? name : $"Figures/{figure.Id}")}") ?? Content.Find<T>(name);
    }

    public override int[] GetLoadedBundleIds() => [];

    protected override IEnumerable<CAssetBundleBase> DoInit() => [];
}
