/*
 * Groups interchangeable clips under one id, such as the steps on one kind of ground.
 * CStepAudioHolder draws one clip by chance for each step, so both register methods pass on the
 * whole set.
 */
using Engine;
using VornEngine;

namespace Client;

public enum EAudioGroupId
{
    None = 0,
    StepsDirt = 1,
    StepsStone = 2,
    StepsWings = 3,
    DeathHumanFemale = 11,
    DeathHumanMale = 12,
    DeathMonsterMale = 13,
    ImpactDefault = 101,
    SwordAttack = 201,
}

/// <summary>Sounds of which one is drawn each time.</summary>
public sealed class CAudioGroupConfig : CConfig<EAudioGroupId>
{
    [Authored] private CAudioClipConfig[]? audioClips;

    public CAudioClipConfig[]? AudioClips => audioClips;

    public void RegisterPoolData(CPoolData poolData, int maxEnemyCount, int maxAllyCount)
    {
        // A group without an array counts as empty and registers nothing.
        foreach (var clip in audioClips ?? [])
            clip.RegisterPoolData(poolData, maxEnemyCount, maxAllyCount);
    }

    public void RegisterData(CBundleData bundleData)
    {
        foreach (var clip in audioClips ?? [])
            clip.RegisterData(bundleData);
    }
}
