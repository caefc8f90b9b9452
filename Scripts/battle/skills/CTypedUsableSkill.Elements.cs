using Engine;
using VornEngine;

namespace Client;

public abstract partial class CTypedUsableSkill<TConfig, TServerConfig>
{
    private void SpawnSkillVisual(CVisualEffectConfig visual)
    {
        switch (Effect.VisualTarget)
        {
            case EVisualTarget.Caster:
                SpawnAt(visual, Owner);
                break;
            case EVisualTarget.Target:
                SpawnAt(visual, AgentTarget!);
                break;
            case EVisualTarget.EveryTarget:
                foreach (var agent in targetAgents)
                    SpawnAt(visual, agent);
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

    private void SpawnAt(CVisualEffectConfig visual, CGameAgent agent) =>
        SpawnVisualEffect(visual, agent, Effect.RootToTarget, Effect.VisualTargetPosition);

    private Transform TeamOf(CGameAgent agent)
    {
        var layout = FightProvider.FightLayout;
        return (agent.DataController.IsPlayer ? layout.PlayerGroup : layout.EnemyGroup).Transform;
    }

    /// <summary>Whom there is nobody to shoot at, there is nothing to wait for.</summary>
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
        targetAgents.Clear();
        TryFinishShooting();
    }

    private void TryFinishShooting()
    {
        if (projectilesHit == projectilesShot && !HasMoreShots)
            Resolved = true;
    }

    /// <summary>Plays the animation, in which the skill acts.</summary>
    private sealed class CUseAnimation(CTypedUsableSkill<TConfig, TServerConfig> skill) : IRoundElement
    {
        private readonly CGameAgent agent = skill.Owner;
        private readonly CTimeController timeController = skill.FightProvider.TimeController;
        private bool isUsing;
        private float time;

        public bool DoUpdate()
        {
            if (agent.HpController.IsDead)
            {
                skill.InterruptUse = false;
                return true;
            }

            if (!isUsing)
            {
                isUsing = true;
                time = agent.Use(skill.Animation, skill.TryUseTick, skill.Effect.ActivateTrail);
                return false;
            }

            time -= Time.Delta * timeController.TimeScale;
            if (time >= 0 && !skill.InterruptUse)
                return false;

            agent.DisableTrails();
            // Those that end themselves have no end step yet that could make up for a moment that never came.
            if (!skill.AutoEnd)
                skill.TryUseTick();
            skill.InterruptUse = false;
            return true;
        }
    }

    /// <summary>Waits until the skill has done all it does, lets it act now if its moment never came, and ends it.</summary>
    private sealed class CEndSkill(CTypedUsableSkill<TConfig, TServerConfig> skill) : IRoundElement
    {
        private readonly CGameAgent agent = skill.Owner;

        public bool DoUpdate()
        {
            if (skill.InterruptUse)
                return true;

            if (!skill.Ticked)
            {
                skill.TryUseTick();
                return false;
            }
            if (!skill.Resolved)
                return false;

            agent.ClearUse();
            if (!agent.HpController.IsDead)
            {
                agent.Idle();
                skill.OnEnd();
            }
            return true;
        }
    }
}
