namespace Client;

/// <summary>Hands out what was bought while nobody waited for it.</summary>
public sealed class CClaimPurchasesMenu : CMenu;
