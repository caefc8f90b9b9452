namespace Client;

/// <summary>The player sets heroes to guard the arena.</summary>
public sealed class CArenaDefenceMenu : CMenu
{
    /// <summary>Closing this menu leads back to the choice of opponents.</summary>
    public bool canOpenArenaSelectMenuOnClosedMenu;
}
