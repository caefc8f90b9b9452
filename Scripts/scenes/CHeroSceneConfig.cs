/*
 * Adds optional step sounds to a scene's config, which join the scene's own data in the bundles
 * and go to the pools separately; without them both steps are skipped.
 */
using Engine;

namespace Client;

/// <summary>A scene in which heroes walk, but do not fight.</summary>
public sealed class CHeroSceneConfig : CSceneConfig, IPoolDataRegistrable, IHaveStepAudio
{
    [Authored] private CAudioGroupConfig? stepSounds;

    public CAudioGroupConfig? Steps => stepSounds;
    /// <summary>
    /// True here, while CLocationSceneConfig answers false because its fight brings the step
    /// sounds.
    /// </summary>
    public bool AutomaticLoad => true;

    public override void RegisterData(CBundleData bundleData)
    {
        base.RegisterData(bundleData);
        stepSounds?.RegisterData(bundleData);
    }

    public void RegisterPoolData(CPoolData poolData, int maxEnemyTargetCount, int maxFriendlyTargetCount) =>
        stepSounds?.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
}
