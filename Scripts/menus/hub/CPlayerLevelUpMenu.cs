namespace Client;

/// <summary>Celebrates a new level of the player.</summary>
public sealed class CPlayerLevelUpMenu : CMenu
{
    public void Initialize(int level)
    {
    }

    /// <summary>Another level to celebrate after this one.</summary>
    public void AddNextPlayerLevel(int level)
    {
    }
}
