/*
 * Adds a second animation group to a figure's config and registers it wherever the base registers
 * its own data, for the pool, the menu and the game.
 */
using Engine;

namespace Client;

/// <summary>A figure with a second form.</summary>
public sealed class CSpecialCharacterModelConfig : CCharacterModelConfig
{
    [Authored] private CAnimationGroupConfig alternativeAnimationConfig = null!;

    public CAnimationGroupConfig AlternativeAnimationConfig => alternativeAnimationConfig;

    public override void RegisterPoolData(CPoolData poolData, int maxEnemyTargetCount, int maxFriendlyTargetCount)
    {
        base.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
        // The same target counts go to both groups, so the second form is prepared for as many
        // targets as the first.
        alternativeAnimationConfig.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
    }

    public override void RegisterMenuData(CBundleData bundleData)
    {
        base.RegisterMenuData(bundleData);
        alternativeAnimationConfig.RegisterMenuData(bundleData);
    }

    public override void RegisterGameData(CBundleData bundleData)
    {
        base.RegisterGameData(bundleData);
        // Left out here, the bundles of the second form would be missing from the game's data.
        alternativeAnimationConfig.RegisterGameData(bundleData);
    }
}
