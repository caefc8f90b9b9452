namespace Client;

/// <summary>Tells that the time without adverts is over.</summary>
public sealed class CExpiredNoAdsStatusMenu : CMenu;
