namespace Client;

/// <summary>Who somebody in the league is.</summary>
public sealed class CCompetitionDetailMenu : CMenu;
