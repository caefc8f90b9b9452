namespace Client;

/// <summary>The steps that take the turn's time.</summary>
public abstract partial class CTypedUsableSkill<TConfig, TServerConfig>
{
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

            time -= timeController.DeltaTime;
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
