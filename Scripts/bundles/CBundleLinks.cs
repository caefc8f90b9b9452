using ServerData;
using VornEngine;

namespace Client;

/// <summary>Most assets lie where their id says, and their configs need not say it again.</summary>
internal static class CBundleLinks
{
    public static SBundleLink To(EBundleId bundle, string asset) => new((int)bundle, SBundleObject.CrateFromAssetName(asset));

    /// <summary>The given link, unless it is empty.</summary>
    public static SBundleLink Or(SBundleLink link, EBundleId bundle, string asset) => link.Object.IsAssigned ? link : To(bundle, asset);

    /// <summary>Each hero has a bundle for its figure, and both are numbered alike.</summary>
    public static SBundleLink ToFigure(EHeroId hero) =>
        To(hero < EHeroId.HydraBoss ? EBundleId.HeroPeasant + (hero - EHeroId.Peasant) : EBundleId.HydraBoss + (hero - EHeroId.HydraBoss), hero.ToString());
}
