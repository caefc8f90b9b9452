using Engine;
using VornEngine;

namespace Client;

public sealed class CProjectileConfig : CConfig<EProjectileId>, IIHaveBundleLinks
{
    /// <summary>The template of its own name, if the file does not say otherwise.</summary>
    [Authored] private SBundleLink projectilePrefab;

    /// <summary>Units in a second of game time.</summary>
    [Authored] private float speed;

    public SBundleLink ProjectilePrefab => projectilePrefab;
    public float Speed => speed;

    protected override void OnEnable() => projectilePrefab = CBundleLinks.Or(projectilePrefab, EBundleId.Game, $"Projectiles/{Id}");

    public SBundleLink[] GetBundleLinks() => [projectilePrefab];

    public void RegisterData(CBundleData bundleData) => bundleData.AddBundle(projectilePrefab.BundleId);
}
