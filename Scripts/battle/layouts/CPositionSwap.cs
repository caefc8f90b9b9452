using Engine;
using VornEngine;

namespace Client;

/// <summary>The way between two neighbouring places. Those who change places pass each other at its two waypoints.</summary>
public sealed class CPositionSwap : Component
{
    [Authored] private CCombatPosition firstPosition = null!;
    [Authored] private CCombatPosition secondPosition = null!;

    /// <summary>Passed by whoever comes from the first place.</summary>
    [Authored] private CWaypoint firstWaypoint = null!;

    [Authored] private CWaypoint secondWaypoint = null!;

    public CCombatPosition GetOtherPosition(CCombatPosition currentPosition) => currentPosition == firstPosition ? secondPosition : firstPosition;

    /// <summary>The point that somebody passes who leaves this place.</summary>
    public CWaypoint? GetWaypoint(CCombatPosition position)
    {
        if (position == firstPosition)
            return firstWaypoint;

        if (position == secondPosition)
            return secondWaypoint;

        CDebug.LogFatal($"Position {position.Name} is not in swap {firstPosition.Name}-{secondPosition.Name}", ELogCategory.Harlo);
        return null;
    }
}
