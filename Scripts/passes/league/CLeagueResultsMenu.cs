namespace Client;

/// <summary>How the last league has ended.</summary>
public sealed class CLeagueResultsMenu : CMenu;
