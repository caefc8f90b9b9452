namespace ServerData;

/// <summary>A band of power, measured against the player's own, from which the server takes arena opponents.</summary>
public sealed class CArenaEnemyGeneration(float minPower, float maxPower, int enemyCount, bool canUseZeroMin)
{
    public float MinPowerCoef { get; set; } = minPower;
    public float MaxPowerCoef { get; set; } = maxPower;

    /// <summary>Weaker opponents than the band allows will do when it is empty.</summary>
    public bool CanUseZeroMin { get; set; } = canUseZeroMin;

    public int EnemyCount { get; set; } = enemyCount;
}
