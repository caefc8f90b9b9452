namespace Client;

/// <summary>The rules of fights.</summary>
public sealed class CBattleGuideMenu : CMenu;
