namespace Quellrun.Server;

/// <summary>Prices, win-streak multipliers and opponent bands of the arena.</summary>
public sealed class CArenaConfig
{
}
