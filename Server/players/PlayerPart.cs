namespace Server;

/// <summary>
/// One subject of a player's state. What can be set is stored, also where only the class itself may set it; everything else is
/// worked out.
/// </summary>
public abstract class PlayerPart(Player player)
{
    private protected Player Player => player;
}
