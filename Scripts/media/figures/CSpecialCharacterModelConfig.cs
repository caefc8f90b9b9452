/*
 * Adds a second group of movements to a character config and registers it wherever the first one
 * is registered. The model and the sounds are shared by both forms.
 */
using Engine;

namespace Client;

/// <summary>A figure with a second form.</summary>
public sealed class CSpecialCharacterModelConfig : CCharacterModelConfig
{
    /// <summary>By default it moves as in the first one.</summary>
    [Authored] private CAnimationGroupConfig? alternativeAnimationConfig;

    /// <summary>
    /// Only to be read after OnEnable, which fills it.
    /// </summary>
    public CAnimationGroupConfig AlternativeAnimationConfig => alternativeAnimationConfig!;

    protected override void OnEnable()
    {
        // Has to come first, since it makes sure of the AnimationConfig that the next line falls
        // back on.
        base.OnEnable();
        alternativeAnimationConfig ??= AnimationConfig;
    }

    public override void RegisterPoolData(CPoolData poolData, int maxEnemyTargetCount, int maxFriendlyTargetCount)
    {
        // Without an authored second group, the line after this passes on the first group once
        // more.
        base.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
        AlternativeAnimationConfig.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
    }

    public override void RegisterMenuData(CBundleData bundleData)
    {
        base.RegisterMenuData(bundleData);
        AlternativeAnimationConfig.RegisterMenuData(bundleData);
    }

    public override void RegisterGameData(CBundleData bundleData)
    {
        base.RegisterGameData(bundleData);
        AlternativeAnimationConfig.RegisterGameData(bundleData);
    }
}
