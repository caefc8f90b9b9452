/*
 * Turns one use of a skill into queued steps and lets it act when they are played. OnUse resets
 * the state of the last use and queues running, turning, animation and end; the animation step
 * later reaches OnUseTick through TryUseTick. There the kind of effect decides whether targets are
 * resolved at once, after a delay or as projectiles hit. targetAgents has to be filled before that
 * point, and Ticked and Resolved tell the end step when it may finish.
 */
using ServerData;
using VornEngine;

namespace Client;

/// <summary>How all skills are used: get there, play the animation, act at its marked moment, and come back.</summary>
/// <typeparam name="TConfig">The look of the skill.</typeparam>
/// <typeparam name="TServerConfig">Its rules.</typeparam>
public abstract partial class CTypedUsableSkill<TConfig, TServerConfig>(TConfig config, CGameAgent owner, int level, CFightProvider fightProvider)
    : CUsableSkill(config, owner, level, fightProvider)
    where TConfig : CUsableSkillConfig<TServerConfig>
    where TServerConfig : ServerData.CSkillConfig
{
    private int projectilesShot;
    private int projectilesHit;
    /// <summary>
    /// OnUse does not reset this, so once set it holds for later uses too.
    /// </summary>
    private bool alternativeAnimation;

    /// <summary>Those on whom the present use acts. Several hits on one fighter are several entries.</summary>
    protected List<CGameAgent> targetAgents { get; } = [];

    public TConfig TypedConfig { get; } = config;

    public override CTargetConfig TargetConfig => TypedConfig.Target;
    public override bool SpawnImpactVisual => !Effect.IgnoreImpactVisual;

    /// <summary>Whether the end follows the animation. Some skills know better when they are done.</summary>
    protected virtual bool AutoEnd => true;

    private CSkillEffect Effect => TypedConfig.SkillEffect;

    /// <summary>
    /// Falls back to the normal animation when the alternative is wanted but not configured.
    /// </summary>
    private CAnimationConfig? Animation =>
        (alternativeAnimation ? TypedConfig.AlternativeAnimationConfig : null) ?? TypedConfig.AnimationConfig;

    public override void SetAlternativeAnimation() => alternativeAnimation = true;

    /// <summary>
    /// An empty array makes UseOnTarget refuse: with a cooldown of 2 and no forceUse, no target is
    /// valid.
    /// </summary>
    public override IGameTargetable[] GetValidTargets(bool forceUse) =>
        forceUse || CanBeUsed() == ECanUseSkillResult.CanUse ? Owner.GetTargets(TargetConfig) : [];

    protected void AddAgentTarget(CGameAgent agent) => targetAgents.Add(agent);

    /// <summary>Adds the one at whom the skill is aimed, or that one's whole team.</summary>
    /// <param name="areDead">Whether the skill is for the dead or for the living.</param>
    protected void AddAimedTargets(bool areDead = false)
    {
        // The group is that of the target, not of the owner. Empty places drop out as well, since
        // null equals neither true nor false. A single target is added without looking at areDead.
        if (TypedConfig.HasMoreTargets)
            targetAgents.AddRange(FightProvider.RoundInfo.GetAllyGroup(AgentTarget!).Where(agent => agent?.HpController.IsDead == areDead)!);
        else
            AddAgentTarget(AgentTarget!);
    }

    protected override void OnUse()
    {
        // Ticked must be false again, or TryUseTick would return early and the skill would not act
        // in this use.
        Ticked = Resolved = false;
        projectilesShot = projectilesHit = 0;
        if (Effect.SkillEffect == ESkillEffect.RunToTarget)
        {
            RunToTarget();
            // The direction is worked out now, while the owner still stands at its starting place.
            // It is therefore taken between the two fixed points of the combat position, not from
            // the owner's transform.
            var position = AgentTarget!.CombatPosition!;
            if (Effect.RotateToTarget)
                RotateTo(Owner, position.CharacterPosition.Position - position.CharacterAttackPosition.Position);
            UseAnimations();
            RunBack();
            RotateForward();
        }
        else if (Effect.RotateToTarget)
        {
            RotateToTarget();
            UseAnimations();
            RotateForward();
        }
        else
        {
            UseAnimations();
        }

        // Queued last, so it comes after the way back. A skill with AutoEnd false has to call
        // EndSkill itself, or ClearUse and OnEnd are not reached through the end step.
        if (AutoEnd)
            EndSkill();
    }

    protected override void UseAnimation() => Enqueue(new CUseAnimation(this));

    protected override void EndSkill() => Enqueue(new CEndSkill(this));

    protected override void OnUseTick()
    {
        if (Owner == null)
        {
            CDebug.LogError($"Attempted to use skill {BaseSkillConfig.Id} without owner!", ELogCategory.Harlo, BaseSkillConfig);
            return;
        }

        // The cases with a condition come first; the bare ones below catch a missing config. Those
        // log the error and still resolve, so that the targets are affected and the end step is
        // not left waiting for Resolved.
        switch (Effect.SkillEffect)
        {
            case ESkillEffect.SpawnVisual when Effect.SkillVisual is { } visual:
                SpawnSkillVisual(visual);
                WaitVisualDelay();
                break;
            case ESkillEffect.SpawnVisual:
                CDebug.LogError("Skill má spawnout visual, ale žádný není vyplněný!", ELogCategory.Harlo, BaseSkillConfig);
                ResolveSkill();
                break;
            case ESkillEffect.ShootProjectile when Effect.Projectile is { } projectile:
                Shoot(projectile);
                break;
            case ESkillEffect.ShootProjectile:
                CDebug.LogError("Skill má vystřelit projektil, ale žádný není vyplněný!", ELogCategory.Harlo, BaseSkillConfig);
                ResolveSkill();
                break;
            // Skills that run to their target land here too, and act at the tick itself.
            default:
                ResolveSkill();
                break;
        }

        if (Effect.SkillUseTickAudio != null)
            FightProvider.PlayAudio(Effect.SkillUseTickAudio.AudioClips);
    }

    protected override void ResolveSkill()
    {
        Resolved = true;
        // Set before the loop, because DealDamage reads it for the hit visual. An empty list gives
        // 1, three entries give 3.
        HitsAtOnce = Math.Max(1, targetAgents.Count);
        // What happens to the first may kill the others, but nobody comes to this list meanwhile.
        foreach (var agent in targetAgents)
            ResolveSkill(agent);
        targetAgents.Clear();
    }

    protected override void OnEnd()
    {
        if (!Ticked)
            CDebug.LogError($"Skill {BaseSkillConfig.Name} missed tick!", ELogCategory.Harlo, BaseSkillConfig);
        base.OnEnd();
        // OnUse does not empty the list, so leftovers would be acted on again in the next use.
        targetAgents.Clear();
    }

    protected override void TriggerModification(EModificationTrigger type, CInfo info)
    {
        if (TypedConfig.TypedServerConfig is not CModificationSkillConfig rules)
            return;

        // Synergy goes first and does not exclude the modification: if both have the Kill trigger,
        // one kill runs both.
        if (rules.Synergy is { } synergy && synergy.Trigger == type)
            TryTriggerSynergy(synergy, info);
        if (rules.Modification is { } modification && modification.Trigger == type)
            ResolveModification(modification.Part, info);
    }

    private void UseAnimations()
    {
        // With an AnimationCount of 2 the animation is queued twice, yet the skill acts once,
        // because Ticked is reset only in OnUse.
        for (var i = 0; i < AnimationCount; i++)
            UseAnimation();
    }
}
