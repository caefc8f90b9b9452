/*
 * Bundles the player's arena settings, own defence, opponents, streak and attack team in one
 * object filled through its constructor. The arrays are kept as given, not copied, so a later
 * change to an element shows here too.
 */
namespace ServerData;

/// <summary>The arena as the player left it.</summary>
public sealed class CArenaTransportData(
    bool useAutoPlayer, int speedIndex, CArenaDefenseTransportData defense,
    CArenaDefenceStatisticTransportData? defenseStatistic, CArenaEnemyTransportData[] enemies, int winStreak,
    long lastRefreshTime, CDungeonHeroTransportData[] attackHeroes)
{
    public bool UseAutoplay { get; private set; } = useAutoPlayer;
    public int SpeedIndex { get; private set; } = speedIndex;
    public CArenaDefenseTransportData Defense { get; private set; } = defense;

    /// <summary>Null before anyone has met the defence.</summary>
    public CArenaDefenceStatisticTransportData? DefenseStatistic { get; private set; } = defenseStatistic;

    /// <summary>
    /// Each entry tells by IsWon whether the player has already beaten it.
    /// </summary>
    public CArenaEnemyTransportData[] Enemies { get; private set; } = enemies;
    public int WinStreak { get; private set; } = winStreak;

    /// <summary>In unix seconds; 0 for never.</summary>
    public long LastRefreshTime { get; private set; } = lastRefreshTime;

    public CDungeonHeroTransportData[] AttackHeroes { get; private set; } = attackHeroes;
}
