namespace Client;

/// <summary>Where a menu manager stands.</summary>
public enum EnvironmentMode
{
    None = 0,
    Menu = 1,
    Game = 2,
}
