using Engine;

namespace Client;

/// <summary>A station that the party only passes.</summary>
public sealed class CMoveLayout : CLayout
{
    [Authored] private CWaypoint[] movePositions = [];

    public CWaypoint[] MovePositions => movePositions;

    public override CWaypoint GetMovePosition(int index) => movePositions[index];
}
