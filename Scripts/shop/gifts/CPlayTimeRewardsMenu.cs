namespace Client;

/// <summary>Gifts for the time that the player has spent in the game today.</summary>
public sealed class CPlayTimeRewardsMenu : CMenu;
