/*
 * Ties the controllers of one fighter together for the length of a fight. Setup fills them from a
 * hero and Clear empties them again, so the same object can serve another hero later. In between,
 * attributes are the main path of change: AttributeController raises an event, and the fighter
 * passes the attribute on to the controllers that keep the numbers. Turns are passed on in the
 * same way, with the turn meter first. Targets come from the groups and places of the current
 * round, and SetPosition keeps the fighter and its place pointing at each other.
 */
using System.Numerics;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// A fighter on the battlefield, of the party or against it. Its controllers know its numbers; it ties them together, finds
/// targets, and moves and animates its model.
/// </summary>
public sealed partial class CGameAgent : CAgent, IGameTargetable, IHaveTurn, IMoveTarget
{
    private const float MarkerHeight = 0.5f;
    private const float ClickHeight = 1;

    private static readonly CTargetConfig NearbyAuraTargeting = new(ETargetType.Ally, ETargetSubtype.Alive, targetNearby: true);

    /// <summary>The fighter is about to go, and whoever shows it lets go of it.</summary>
    public readonly CEvent OnClear = new(true, 0);

    /// <summary>
    /// Also tells whether the fighter is in use: it is null before Setup and after Clear, and both
    /// Clear and OnUpdate test it.
    /// </summary>
    private CFightProvider? fightProvider;

    public CAgentDataController DataController { get; private set; } = null!;
    public CAttributeController AttributeController { get; private set; } = null!;
    public CHpController HpController { get; private set; } = null!;
    public CAttackController AttackController { get; private set; } = null!;
    public CSpeedController SpeedController { get; private set; } = null!;
    public CBuffController BuffController { get; private set; } = null!;
    public CAgentTurnController TurnController { get; private set; } = null!;
    public CSkillController SkillController { get; private set; } = null!;
    public CAgentDissolveController DissolveController { get; private set; } = null!;
    public CAgentFloatingTextController FloatingTextController { get; private set; } = null!;
    /// <summary>
    /// Lent by Setup and dropped by Clear, unlike the other controllers, which stay with the
    /// fighter from one hero to the next.
    /// </summary>
    public CSimpleMovementController MovementController { get; private set; } = null!;

    /// <summary>Where it stands now.</summary>
    public CCombatPosition? CombatPosition { get; private set; }

    /// <summary>Where it stood at the start of the round.</summary>
    public CCombatPosition? OriginalCombatPosition { get; private set; }

    /// <summary>
    /// The stunned count as able too: their turn comes, and SkipTurn of the turn controller marks
    /// it as one to pass over.
    /// </summary>
    public bool CanHaveTurn => !HpController.IsDead;
    public float RemainingCycleCount => TurnController.CycleCount;
    public int LastTurnCount => TurnController.LastTurnCount;

    public Transform HeroBarTransform => Model!.HeroBarTransform;
    public Transform ProjectileStartPoint => Model!.ProjectileStartPoint;
    public Transform ProjectileEndPoint => Model!.ProjectileTargetPoint;
    public Vector3 MarkerPosition => HeroBarTransform.Position + Vector3.UnitY * MarkerHeight;
    /// <summary>
    /// The height is added just to the fallback, since + binds tighter than ??; a click point of
    /// the model is taken as it is.
    /// </summary>
    public Vector3 ClickPosition => Model!.ClickPointOverride?.Position ?? Transform.Position + Vector3.UnitY * ClickHeight;

    /// <summary>On the ground, below the middle of the body.</summary>
    public Vector3 VisualPosition => ProjectileEndPoint.Position with { Y = Transform.Position.Y };

    public Quaternion VisualRotation => Transform.Rotation;

    /// <summary>
    /// Null where the base holds no animator or one of another type, hence the null checks wherever
    /// it is used.
    /// </summary>
    public new CGameAnimatorController? Animator => base.Animator as CGameAnimatorController;

    private void Ctor(
        CAttributeController attributeController,
        CHpController hpController,
        CAttackController attackController,
        CSpeedController speedController,
        CBuffController buffController,
        CAgentTurnController turnController,
        CSkillController skillController,
        CAgentDataController dataController,
        CAgentFloatingTextController floatingTextController,
        CAgentDissolveController dissolveController)
    {
        AttributeController = attributeController;
        HpController = hpController;
        AttackController = attackController;
        SpeedController = speedController;
        BuffController = buffController;
        TurnController = turnController;
        SkillController = skillController;
        DataController = dataController;
        FloatingTextController = floatingTextController;
        DissolveController = dissolveController;
        // Listening starts here and not in Setup, which runs again for each hero and would count
        // every attribute once more.
        attributeController.OnAttributeAdded.AddListener(AddAttribute);
        attributeController.OnAttributeRemoved.AddListener(RemoveAttribute);
        // A new speed leaves the meter alone but changes the time to fill it: at twice the speed,
        // CycleCount is halved.
        speedController.OnSpeedChange.AddListener(turnController.RefreshCycleCount);
    }

    /// <summary>Becomes a hero, for one fight.</summary>
    public void Setup(
        CHero hero, CFightProvider fightProvider, CGameAnimatorController animatorController, CSimpleMovementController movementController, bool isPlayerCharacter)
    {
        Setup(hero.ModelConfig, animatorController);
        this.fightProvider = fightProvider;
        MovementController = movementController;
        // The fighter starts without a place; SetPosition has to give it one before it can move in
        // formation or look for nearby allies.
        LeaveCombatPosition();

        DataController.Setup(hero, isPlayerCharacter);
        HpController.Setup(hero, fightProvider);
        AttackController.Setup(hero);
        SpeedController.Setup(hero);
        // Announces the hero's own attributes, so the base values must be in place by now.
        // AttackController.Setup, for one, puts its factor back to 1: run after a bonus of 0.2, it
        // would turn 1.2 into 1 again.
        AttributeController.Setup(hero);
        BuffController.Setup(hero, fightProvider);
        // Works out CycleCount by dividing by the speed, and so comes after SpeedController and
        // the attributes that change it.
        TurnController.Setup();
        SkillController.Setup(hero, fightProvider);
        DissolveController.Setup(TimeController, Model!);
    }

    /// <summary>Forgets the hero and all that held the fighter in the fight. A second call does nothing.</summary>
    public override void Clear()
    {
        if (fightProvider != null)
        {
            // Listeners hear of it first, while the hero, the place and the numbers can still be
            // read.
            OnClear.Invoke();
            SkillController.Reset();
            BuffController.Reset();
            LeaveCombatPosition();
            // Removes the attributes one by one, and each removal runs through the other
            // controllers, so this comes before HpController and the hero data are reset.
            AttributeController.Reset();
            HpController.Reset();
            FloatingTextController.Reset();
            DissolveController.Reset();
            MovementController.StopAllMovement(Transform);
            DataController.Reset();
            fightProvider = null;
            MovementController = null!;
        }
        base.Clear();
    }

    /// <summary>Buffs go first: a move that one of them forces is not the fighter's own move of this turn.</summary>
    public void StartTurn()
    {
        // Marks the fighter as acting and tells the listeners of OnTurnStart before any buff takes
        // effect.
        TurnController.StartTurn();
        BuffController.StartTurn();
        SkillController.StartTurn();
    }

    public void EndTurn()
    {
        // Empties the meter first, so a change of speed during the two calls below is reckoned
        // from an empty meter.
        TurnController.EndTurn();
        BuffController.EndTurn();
        SkillController.EndTurn();
    }

    /// <summary>All that a skill of this fighter can be aimed at, in the order of the places.</summary>
    public IGameTargetable[] GetTargets(CTargetConfig targetConfig)
    {
        switch (targetConfig.TargetType)
        {
            case ETargetType.Self:
                // The subtype is not looked at here: a dead fighter still gets itself.
                return [this];
            case ETargetType.Enemy:
                return Choose(fightProvider!.RoundInfo.GetEnemyGroup(this), fightProvider.FightLayout.GetEnemyPositions(this), targetConfig.TargetSubtype);
            case ETargetType.Ally when targetConfig.TargetNearby:
                // Needs a place, since the neighbours are read from it. The agents are listed in
                // the order of these places, with null for an empty one.
                var places = CombatPosition!.AdjacentPositions;
                return Choose([.. places.Select(place => place.CurrentAgent)], places, targetConfig.TargetSubtype);
            case ETargetType.Ally:
                return Choose(fightProvider!.RoundInfo.GetAllyGroup(this), fightProvider.FightLayout.GetAllyPositions(this), targetConfig.TargetSubtype);
            default:
                CDebug.LogFatal($"Unknown target type: {targetConfig.TargetType}", ELogCategory.Harlo);
                return [];
        }
    }

    /// <summary>Shows which auras of its neighbours reach this fighter, or stops showing them.</summary>
    public void SetNearbyAuras(bool active)
    {
        foreach (var neighbour in GetTargets(NearbyAuraTargeting))
        {
            // The cast holds because NearbyAuraTargeting asks for the living; the subtype Position
            // would yield places and fail here.
            var aura = ((CGameAgent)neighbour).SkillController.Aura;
            if (active)
                aura?.StartEffectTo(this);
            else
                aura?.EndEffect();
        }
    }

    /// <summary>Takes a place. The model still has to get there.</summary>
    /// <param name="setNewOriginal">Whether it belongs there from now on.</param>
    public void SetPosition(CCombatPosition position, bool setNewOriginal)
    {
        if (setNewOriginal)
            OriginalCombatPosition = position;
        // The old place is emptied just if this fighter still holds it. When A on place 1 and B on
        // place 2 swap, A moves first and takes place 2; B then finds A there and must leave it
        // alone, or A would be lost from its new place.
        if (CombatPosition?.CurrentAgent == this)
            CombatPosition.SetAgent(null);
        CombatPosition = position;
        position.SetAgent(this);
    }

    protected override void OnUpdate()
    {
        if (fightProvider != null)
            FloatingTextController.Update(Time.Delta);
    }

    private static IGameTargetable[] Choose(CGameAgent?[] agents, CCombatPosition[] positions, ETargetSubtype subtype)
    {
        switch (subtype)
        {
            case ETargetSubtype.Alive:
                return [.. CRoundInfo.LivingOf(agents)];
            case ETargetSubtype.Dead:
                // The pattern also drops the null entries of empty places.
                return [.. agents.Where(agent => agent is { HpController.IsDead: true })!];
            case ETargetSubtype.Position:
                // Places are returned whether somebody stands there or not.
                return [.. positions];
            default:
                CDebug.LogFatal($"Unknown target subType: {subtype}", ELogCategory.Harlo);
                return [];
        }
    }

    private void LeaveCombatPosition()
    {
        // Another fighter may have taken the place already, and it must keep it.
        if (CombatPosition?.CurrentAgent == this)
            CombatPosition.SetAgent(null);
        CombatPosition = OriginalCombatPosition = null;
    }

    /// <summary>
    /// Each attribute goes to all six, and a controller passes over the ids that it does not
    /// handle: Stun changes nothing in AttackController but sets a flag in TurnController, which
    /// then calls Stun on this fighter.
    /// </summary>
    private void AddAttribute(CAttribute attribute)
    {
        HpController.AddAttribute(attribute);
        AttackController.AddAttribute(attribute);
        SpeedController.AddAttribute(attribute);
        BuffController.AddAttribute(attribute);
        SkillController.AddAttribute(attribute);
        TurnController.AddAttribute(attribute);
    }

    /// <summary>
    /// Must reach the same controllers as AddAttribute, because they undo a change by subtracting
    /// the value: a bonus of 0.2 that skipped one of them here would stay in its sum.
    /// </summary>
    private void RemoveAttribute(CAttribute attribute)
    {
        HpController.RemoveAttribute(attribute);
        AttackController.RemoveAttribute(attribute);
        SpeedController.RemoveAttribute(attribute);
        BuffController.RemoveAttribute(attribute);
        SkillController.RemoveAttribute(attribute);
        TurnController.RemoveAttribute(attribute);
    }
}
