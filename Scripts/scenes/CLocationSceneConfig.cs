using Engine;

namespace Client;

/// <summary>A place to fight in, with its ground and its air.</summary>
public sealed class CLocationSceneConfig : CSceneConfig, IPoolDataRegistrable, IHaveStepAudio
{
    /// <summary>What is heard there all the time.</summary>
    [Authored] private CAudioClipConfig? environmentAudio;

    [Authored] private CAudioGroupConfig? stepSounds;

    public CAudioClipConfig? EnvironmentAudio => environmentAudio;
    public CAudioGroupConfig? Steps => stepSounds;

    /// <summary>The fight brings the sounds of its steps along with all others.</summary>
    public bool AutomaticLoad => false;

    public override void RegisterData(CBundleData bundleData)
    {
        base.RegisterData(bundleData);
        environmentAudio?.RegisterData(bundleData);
        stepSounds?.RegisterData(bundleData);
    }

    public void RegisterPoolData(CPoolData poolData, int maxEnemyTargetCount, int maxFriendlyTargetCount)
    {
        environmentAudio?.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
        stepSounds?.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
    }
}
