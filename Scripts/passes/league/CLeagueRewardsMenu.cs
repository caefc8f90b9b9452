namespace Client;

/// <summary>What each place of the league brings.</summary>
public sealed class CLeagueRewardsMenu : CMenu;
