namespace Client;

/// <summary>The player chooses between campaign, dungeons and arena.</summary>
public sealed class CGameModesMenu : CMenu;
