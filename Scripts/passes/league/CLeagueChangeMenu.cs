namespace Client;

/// <summary>The player's new division.</summary>
public sealed class CLeagueChangeMenu : CMenu;
