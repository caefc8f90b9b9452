namespace ServerData;

/// <summary>Experience and gifts of the player levels, and the levels that open features.</summary>
public sealed class CPlayerLevelConfig
{
}
