/*
 * Carries out what OnUseTick starts when a skill shows an effect or shoots. An effect goes through
 * SpawnSkillVisual and then WaitVisualDelay, which leaves the resolving to the round; shots go
 * through Shoot to ShootProjectile, and each hit resolves its own target. Both ways set Resolved,
 * for which CEndSkill waits.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>What is seen when the skill acts: an effect that unfolds, or projectiles on their way.</summary>
public abstract partial class CTypedUsableSkill<TConfig, TServerConfig>
{
    /// <summary>The effect takes a moment to unfold. The end of the skill waits for it.</summary>
    protected override void WaitVisualDelay()
    {
        // Resolved stays false until the delayed ResolveSkill runs, and targetAgents must keep its
        // entries until then, because that call walks the list.
        var round = FightProvider.RoundInfo;
        round.AddAwaitCompletion(round.WaitCompletionCoroutine(Effect.VisualEffectDelay, ResolveSkill), Owner);
    }

    protected override void ShootProjectile(CProjectileConfig projectileConfig, CGameAgent target)
    {
        // Counted before the launch, since without a pooled projectile Hit runs at once and
        // compares the two counts.
        projectilesShot++;
        var projectile = FightProvider.PoolManager.Get<CProjectile>((int)projectileConfig.Id);
        if (projectile == null)
            Hit();
        else
            projectile.Launch(projectileConfig, Owner.MovementController, Owner.ProjectileStartPoint, target.ProjectileEndPoint, Hit);

        void Hit()
        {
            // The fight may be over by now.
            if (Owner == null)
                return;

            if (Effect.ProjectileHitVisual != null)
                SpawnVisualEffect(Effect.ProjectileHitVisual)?.SetParent(target.Transform);
            // The target is the one captured at launch, because Shoot empties targetAgents without
            // waiting for projectiles to arrive.
            ResolveSkill(target);
            projectilesHit++;
            TryFinishShooting();
        }
    }

    protected override void DealDamage(CDamageInfo damageInfo)
    {
        // Shown before the damage is dealt, as the base call can go on to run Kill modifications.
        if (Effect.HitVisual != null)
            SpawnVisualEffect(Effect.HitVisual, damageInfo.Target, rootToAgent: false, EVisualTargetPosition.Root)?.SetCrowd(HitsAtOnce);
        base.DealDamage(damageInfo);
    }

    private void SpawnSkillVisual(CVisualEffectConfig visual)
    {
        // Target, TargetTeam and the default case need a skill aimed at a fighter, since
        // AgentTarget is null for a place.
        switch (Effect.VisualTarget)
        {
            case EVisualTarget.Caster:
                SpawnAt(visual, Owner);
                break;
            case EVisualTarget.Target:
                SpawnAt(visual, AgentTarget!);
                break;
            // One effect for each entry, each told the size of the crowd: three entries give three
            // effects with a crowd of 3.
            case EVisualTarget.EveryTarget:
                foreach (var agent in targetAgents)
                    SpawnAt(visual, agent)?.SetCrowd(targetAgents.Count);
                break;
            case EVisualTarget.Middle:
                SpawnVisualEffect(visual)?.SetParentPosition(FightProvider.FightLayout.Transform);
                break;
            case EVisualTarget.CasterTeam:
                SpawnVisualEffect(visual)?.SetParentPosition(TeamOf(Owner));
                break;
            case EVisualTarget.TargetTeam:
                SpawnVisualEffect(visual)?.SetParentPosition(TeamOf(AgentTarget!));
                break;
            default:
                CDebug.LogError("Skill má spawnout visual, ale nemá vyplněno kde!", ELogCategory.Harlo, BaseSkillConfig);
                SpawnVisualEffect(visual)?.SetParentPosition(AgentTarget!.VisualPosition, AgentTarget.VisualRotation);
                break;
        }
    }

    private CVisualEffect? SpawnAt(CVisualEffectConfig visual, CGameAgent agent) =>
        SpawnVisualEffect(visual, agent, Effect.RootToTarget, Effect.VisualTargetPosition);

    private Transform TeamOf(CGameAgent agent)
    {
        // The side follows from the agent itself, so TargetTeam is the caster's own group when it
        // aims at an ally.
        var layout = FightProvider.FightLayout;
        return (agent.DataController.IsPlayer ? layout.PlayerGroup : layout.EnemyGroup).Transform;
    }

    /// <summary>Where there is nobody to shoot at, there is nothing to wait for.</summary>
    private void Shoot(CProjectileConfig projectile)
    {
        if (Effect.ShootAllTargets)
        {
            foreach (var agent in targetAgents)
                ShootProjectile(projectile, agent);
        }
        else if (AgentTarget != null && targetAgents.Count > 0)
        {
            ShootProjectile(projectile, AgentTarget);
        }
        // Each shot holds its own target by now, so the list can be emptied. The check afterwards
        // matters when nothing was shot: 0 equals 0, and the skill counts as resolved.
        targetAgents.Clear();
        TryFinishShooting();
    }

    private void TryFinishShooting()
    {
        // With three shots on their way, the second hit compares 2 with 3 and changes nothing; the
        // third makes them equal.
        if (projectilesHit == projectilesShot)
            Resolved = true;
    }
}
