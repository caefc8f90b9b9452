namespace Client;

/// <summary>Eleven gifts in their order, each for a video or crystals.</summary>
public sealed class CTreasureMapMenu : CMenu;
