using Engine;

namespace Client;

/// <summary>Where the party stands at one station of its way.</summary>
public abstract class CLayout : Component
{
    /// <summary>The point of one member of the party.</summary>
    public abstract CWaypoint GetMovePosition(int index);
}
