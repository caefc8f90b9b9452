using System.Numerics;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// A place in a formation. Whoever stands on it has its bonus. Those in front answer hits on the places next to them.
/// </summary>
public sealed class CCombatPosition : Component, IGameTargetable
{
    private const float EmptyMarkerHeight = 2.5f;

    /// <summary>Takes the clicks while nobody stands here who could take them.</summary>
    [Authored] private Collider? positionCollider;

    [Authored] private EPositionBonus positionBonus;

    /// <summary>Where the fighter stands.</summary>
    [Authored] private CWaypoint characterPosition = null!;

    /// <summary>Where somebody stands who strikes at the fighter.</summary>
    [Authored] private CWaypoint characterAttackPosition = null!;

    /// <summary>In front of the place: fighters look towards it and leave the formation through it.</summary>
    [Authored] private CWaypoint characterMovePosition = null!;

    /// <summary>The ways to the neighbouring places.</summary>
    [Authored] private CPositionSwap[] switches = [];

    private CCombatPosition[]? frontPositions;

    public CGameAgent? CurrentAgent { get; private set; }

    /// <summary>How many auras reach this place.</summary>
    public int AuraCount { get; private set; }

    public EPositionBonus PositionBonus => positionBonus;
    public CWaypoint CharacterPosition => characterPosition;
    public CWaypoint CharacterAttackPosition => characterAttackPosition;
    public CWaypoint CharacterMovePosition => characterMovePosition;

    /// <summary>Its length has no meaning.</summary>
    public Vector3 Forward => characterMovePosition.Position - characterPosition.Position;

    public Vector3 ClickPosition => characterPosition.Position;
    public Vector3 MarkerPosition => CurrentAgent?.MarkerPosition ?? characterPosition.Position + Vector3.UnitY * EmptyMarkerHeight;

    Transform ITargetable.Transform => characterPosition.Transform;

    public CCombatPosition[] AdjacentPositions => [.. AdjacentPositionsEnumerator];
    public CCombatPosition[] AdjacentPositionsWithSelf => [.. AdjacentPositionsEnumerator, this];
    public IEnumerable<CCombatPosition> AdjacentPositionsEnumerator => switches.Select(swap => swap.GetOtherPosition(this));

    public CCombatPosition[] FrontPositions =>
        frontPositions ??= [.. AdjacentPositionsEnumerator.Where(position => position.positionBonus == EPositionBonus.Front)];

    /// <summary>Lets a fighter stand here, or nobody. The bonus leaves with the one who had it.</summary>
    public void SetAgent(CGameAgent? agent)
    {
        if (CurrentAgent != null)
            UnsetBonus();
        CurrentAgent = agent;
        RefreshCollider();
        if (agent != null)
            SetBonus();
    }

    public void SetBonus()
    {
        if (IsGuarded)
            CurrentAgent!.HpController.OnReceivedDamage.AddListener(TryCounter);
        foreach (var attribute in Bonus)
            CurrentAgent!.AttributeController.AddAttribute(attribute);
    }

    public void UnsetBonus()
    {
        if (IsGuarded)
            CurrentAgent!.HpController.OnReceivedDamage.RemoveListener(TryCounter);
        foreach (var attribute in Bonus)
            CurrentAgent!.AttributeController.RemoveAttribute(attribute);
    }

    /// <summary>The living are clicked themselves.</summary>
    public void RefreshCollider()
    {
        if (positionCollider != null)
            positionCollider.Enabled = CurrentAgent == null || CurrentAgent.HpController.IsDead;
    }

    /// <summary>The way to a neighbour.</summary>
    public CPositionSwap? GetSwapWith(CCombatPosition other)
    {
        if (Array.Find(switches, swap => swap.GetOtherPosition(this) == other) is { } found)
            return found;

        CDebug.LogFatal($"Position {Name} is not adjacent to {other.Name}", ELogCategory.Harlo);
        return null;
    }

    public void SetCharacterOffset(Vector3 offset) => Transform.Translate(offset);

    public void IncreaseAuraCount() => AuraCount++;

    public void DecreaseAuraCount() => AuraCount--;

    /// <summary>Nobody guards those in front.</summary>
    private bool IsGuarded => positionBonus is EPositionBonus.Flank or EPositionBonus.Middle;

    private CAttribute[] Bonus => positionBonus switch
    {
        EPositionBonus.Front => CGameValuesConfig.Fight.frontBonus,
        EPositionBonus.Flank => CGameValuesConfig.Fight.flankBonus,
        EPositionBonus.Middle => CGameValuesConfig.Fight.backBonus,
        _ => [],
    };

    private void TryCounter(CDamageInfo info)
    {
        if (!info.FromAction)
            return;

        foreach (var position in FrontPositions)
            position.CurrentAgent?.SkillController.TryCounter(info.Source!);
    }
}
