
namespace Client;

/// <summary>Does good to its owner and to those who stand next to it.</summary>
public abstract class CAuraSkill : CSkill
{
    /// <summary>Those who have the effect at the moment, in the order in which they got it.</summary>
    private readonly List<CGameAgent> appliedTo = [];

    /// <summary>Only used while the aura looks around.</summary>
    private readonly List<CGameAgent> nearbyAgents = [];

    /// <summary>The places that it has counted itself on.</summary>
    private CCombatPosition[] nearbyPositions = [];

    private CVisualEffect? currentEffect;

    protected CAuraSkill(CSkillConfig skillConfig, CGameAgent owner, int level, CFightProvider fightProvider)
        : base(skillConfig, owner, level, fightProvider)
    {
        fightProvider.OnNewCombat.AddListener(RoundStart);
        fightProvider.RoundInfo.TurnEnd.AddListener(Refresh);
    }

    public override bool SpawnImpactVisual => false;
    protected override bool CooldownAddition => false;

    /// <summary>Shows the aura as a beam to one of those whom it reaches.</summary>
    protected abstract CVisualEffectConfig? AuraVisual { get; }

    public override ECanUseSkillResult CanBeUsed() => ECanUseSkillResult.NotUsableSkill;

    public override void RemoveSkill()
    {
        FightProvider.OnNewCombat.RemoveListener(RoundStart);
        FightProvider.RoundInfo.TurnEnd.RemoveListener(Refresh);
        LeavePositions();
        foreach (var agent in appliedTo)
            OnAgentRemoved(agent);
        appliedTo.Clear();
        EndEffect();
        base.RemoveSkill();
    }

    public void StartEffectTo(CGameAgent target)
    {
        EndEffect();
        if (AuraVisual == null)
            return;

        currentEffect = SpawnVisualEffect(AuraVisual)?.SetParentPosition(Owner.Transform.Position, Owner.VisualRotation);
        currentEffect?.SetParticleTarget(target.Transform);
    }

    public void EndEffect()
    {
        currentEffect?.End();
        currentEffect = null;
    }

    protected abstract void OnAgentApplied(CGameAgent agent);

    protected abstract void OnAgentRemoved(CGameAgent agent);

    /// <summary>Later rounds start with those who were near at the end of the last one.</summary>
    private void RoundStart()
    {
        FightProvider.OnNewCombat.RemoveListener(RoundStart);
        Refresh();
    }

    private void Refresh()
    {
        LeavePositions();
        if (!Owner.HpController.IsDead)
            LookAround();

        for (var i = appliedTo.Count - 1; i >= 0; i--)
        {
            if (nearbyAgents.Contains(appliedTo[i]))
                continue;

            OnAgentRemoved(appliedTo[i]);
            appliedTo.RemoveAt(i);
        }
        foreach (var agent in nearbyAgents)
        {
            if (appliedTo.Contains(agent))
                continue;

            OnAgentApplied(agent);
            appliedTo.Add(agent);
        }
        nearbyAgents.Clear();
    }

    private void LookAround()
    {
        nearbyPositions = Owner.CombatPosition!.AdjacentPositionsWithSelf;
        foreach (var position in nearbyPositions)
        {
            position.IncreaseAuraCount();
            if (position.CurrentAgent is { HpController.IsDead: false } neighbour)
                nearbyAgents.Add(neighbour);
        }
    }

    private void LeavePositions()
    {
        foreach (var position in nearbyPositions)
            position.DecreaseAuraCount();
        nearbyPositions = [];
    }
}
