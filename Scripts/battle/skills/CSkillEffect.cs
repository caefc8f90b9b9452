using Engine;

namespace Client;

/// <summary>
/// How a skill looks when it is used. Many skills look alike, so the looks have a list of their own and skills name the one
/// they have.
/// </summary>
public sealed class CSkillEffect : Asset, IContentCheck
{
    /// <summary>The user turns to its target, and back afterwards.</summary>
    [Authored] private bool rotateToTarget;

    /// <summary>The weapon leaves a trail.</summary>
    [Authored] private bool activateTrail;

    /// <summary>Noted for skills whose hits need no sparks of the user's affinity. Fights show them all the same.</summary>
    [Authored] private bool ignoreImpactVisual;

    /// <summary>Shown on each target that is hit.</summary>
    [Authored] private CVisualEffectConfig? hitVisual;

    [Authored] private ESkillEffect skillEffect;
    [Authored] private CProjectileConfig? projectile;

    /// <summary>One for each target, not just one for the chosen one.</summary>
    [Authored] private bool shootAllTargets;

    [Authored] private CVisualEffectConfig? projectileHitVisual;
    [Authored] private CVisualEffectConfig? skillVisual;

    /// <summary>Seconds from the effect's appearance until the skill acts.</summary>
    [Authored] private float visualEffectDelay;

    [Authored] private EVisualTarget visualTarget;
    [Authored] private EVisualTargetPosition visualTargetPosition = EVisualTargetPosition.Root;

    /// <summary>The effect moves with the fighter.</summary>
    [Authored] private bool rootToTarget;

    [Authored] private CAudioGroupConfig? skillUseTickAudio;

    public bool RotateToTarget => rotateToTarget;
    public bool ActivateTrail => activateTrail;
    public bool IgnoreImpactVisual => ignoreImpactVisual;
    public CVisualEffectConfig? HitVisual => hitVisual;
    public ESkillEffect SkillEffect => skillEffect;
    public CProjectileConfig? Projectile => projectile;
    public bool ShootAllTargets => shootAllTargets;
    public CVisualEffectConfig? ProjectileHitVisual => projectileHitVisual;
    public CVisualEffectConfig? SkillVisual => skillVisual;
    public float VisualEffectDelay => visualEffectDelay;
    public EVisualTarget VisualTarget => visualTarget;
    public EVisualTargetPosition VisualTargetPosition => visualTargetPosition;
    public bool RootToTarget => rootToTarget;
    public CAudioGroupConfig? SkillUseTickAudio => skillUseTickAudio;

    public IEnumerable<string> FindFaults()
    {
        if (skillEffect == ESkillEffect.ShootProjectile && projectile == null)
            yield return "it shoots, but has no projectile";
        if (skillEffect == ESkillEffect.SpawnVisual && skillVisual == null)
            yield return "it shows an effect, but has no skillVisual";
        if (skillEffect == ESkillEffect.SpawnVisual && visualTarget == EVisualTarget.None)
            yield return "its effect has no visualTarget";
    }

    /// <summary>Tells how many of its effects a fight can show at once.</summary>
    public void RegisterPoolData(CPoolData poolData, int maxEnemyTargetCount, int maxFriendlyTargetCount, bool hasMoreTargets, bool targetEnemy)
    {
        hitVisual?.RegisterPoolData(poolData, hasMoreTargets ? maxEnemyTargetCount : 1);
        switch (skillEffect)
        {
            case ESkillEffect.SpawnVisual:
                var targets = targetEnemy ? maxEnemyTargetCount : maxFriendlyTargetCount;
                skillVisual?.RegisterPoolData(poolData, hasMoreTargets && visualTarget == EVisualTarget.EveryTarget ? targets : 1);
                break;
            case ESkillEffect.ShootProjectile when projectile != null:
                var shots = hasMoreTargets && shootAllTargets ? maxEnemyTargetCount : 1;
                poolData.AddProjectile(projectile, shots);
                projectileHitVisual?.RegisterPoolData(poolData, shots);
                break;
        }
        skillUseTickAudio?.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
    }

    public void RegisterGameData(CBundleData bundleData)
    {
        hitVisual?.RegisterData(bundleData);
        projectile?.RegisterData(bundleData);
        projectileHitVisual?.RegisterData(bundleData);
        skillVisual?.RegisterData(bundleData);
        skillUseTickAudio?.RegisterData(bundleData);
    }
}
