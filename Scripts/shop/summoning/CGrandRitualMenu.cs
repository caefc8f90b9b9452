namespace Client;

/// <summary>Eleven summons a day, in their order.</summary>
public sealed class CGrandRitualMenu : CMenu;
