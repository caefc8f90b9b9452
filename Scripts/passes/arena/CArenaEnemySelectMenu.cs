namespace Client;

/// <summary>The player chooses whom to attack.</summary>
public sealed class CArenaEnemySelectMenu : CMenu
{
    public void TrySetPrevMenu(EMenuId menu)
    {
    }
}
