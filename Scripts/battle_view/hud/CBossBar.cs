namespace Client;

/// <summary>The large bar of the boss.</summary>
public sealed class CBossBar : CHeroBar;
