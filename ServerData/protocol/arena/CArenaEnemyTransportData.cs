namespace ServerData;

/// <summary>An opponent that the player may attack.</summary>
public sealed class CArenaEnemyTransportData(
    CArenaDefenseTransportData defense, CPlayerAffinityRespectStateTransportData[] respectLevels, bool isWon)
{
    public CArenaDefenseTransportData Defense { get; private set; } = defense;

    /// <summary>The bonuses of the opponent's heroes.</summary>
    public CPlayerAffinityRespectStateTransportData[] RespectLevels { get; private set; } = respectLevels;

    /// <summary>Already beaten by the player.</summary>
    public bool IsWon { get; private set; } = isWon;
}
