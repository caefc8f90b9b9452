namespace Client;

/// <summary>Tells that a league is over.</summary>
public sealed class CLeagueExpiredMenu : CMenu;
