namespace Client;

/// <summary>Which point of a fighter an effect appears at.</summary>
public enum EVisualTargetPosition
{
    None = 0,
    Root = 1,
    ProjectileStart = 2,
    ProjectileEnd = 3,
}
