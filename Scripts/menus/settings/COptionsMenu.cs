namespace Client;

/// <summary>The player's settings and account.</summary>
public sealed class COptionsMenu : CMenu;
