namespace Client;

/// <summary>The player's league: ranking, pass, divisions and respect.</summary>
public sealed class CLeagueMenu : CMenu
{
    public void TrySetPrevMenu(EMenuId menu)
    {
    }

    public void SetActiveTab(ELeagueMenuTabId tab)
    {
    }
}
