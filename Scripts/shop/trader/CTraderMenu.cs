namespace Client;

/// <summary>The trader's offers of the hour.</summary>
public sealed class CTraderMenu : CMenu;
