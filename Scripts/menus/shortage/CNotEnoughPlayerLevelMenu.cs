namespace Client;

/// <summary>Tells which level something needs, and how to reach it.</summary>
public sealed class CNotEnoughPlayerLevelMenu : CMenu
{
    /// <param name="unlockLevel">0 or less shows general advice.</param>
    public void SetupUnlockLevel(int unlockLevel)
    {
    }

    /// <summary>Where closing leads back to.</summary>
    public void SetSourceMenu<TTab>(EMenuId sourceMenu, TTab menuTab) where TTab : struct, Enum
    {
    }
}
