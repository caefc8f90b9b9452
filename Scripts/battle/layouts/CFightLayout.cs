/*
 * Pairs the two formations of a battlefield and picks between them by the asking agent's side.
 * Move positions come from the player group only.
 */
using Engine;

namespace Client;

/// <summary>A battlefield: the formations of both sides.</summary>
public sealed class CFightLayout : CLayout
{
    [Authored] private CGroupLayout playerGroup = null!;
    [Authored] private CGroupLayout enemyGroup = null!;

    public CGroupLayout PlayerGroup => playerGroup;
    public CGroupLayout EnemyGroup => enemyGroup;

    public override CWaypoint GetMovePosition(int index) => playerGroup.GetMovePosition(index);

    /// <summary>
    /// Relative to the asker: for an agent that is not a player's, these are the places of
    /// playerGroup.
    /// </summary>
    public CCombatPosition[] GetEnemyPositions(CGameAgent forAgent) => (forAgent.DataController.IsPlayer ? enemyGroup : playerGroup).Positions;

    public CCombatPosition[] GetAllyPositions(CGameAgent forAgent) => (forAgent.DataController.IsPlayer ? playerGroup : enemyGroup).Positions;
}
