/*
 * Fixes what an arena fight costs and pays and how opponents are chosen by power. ArenaGeneration
 * gives for each kind of draw a list of bands, built by Band, whose bounds are multiples of the
 * player's own power. A streak runs through GetNextWinStreak, which caps it, and GetWinPoints,
 * which uses it as an index into WinStreaks. UnitCount follows from ArenaLayout.
 */
using ServerData;

namespace Quellrun.Server;

/// <summary>Prices, win-streak multipliers and opponent bands of the arena.</summary>
public sealed class CArenaConfig
{
    /// <summary>In seconds, whatever the name says: new opponents are free once an hour.</summary>
    public const int RefreshTimeMinutes = 3600;

    public const EFightLayout ArenaLayout = EFightLayout.FiveManLayout;
    public const ESceneId ArenaMap = ESceneId.UnchartedIsland;
    public const int TopHeroesCount = 10;
    public const float WeakMaxPowerCoef = 0.8f;
    public const float StrongMinPowerCoef = 1.2f;
    public const float MinEqualDefenceCoef = 0.8f;
    public const float MaxEqualDefenceCoef = 1.2f;
    public const float GeneratePowerDistribution = 0.5f;
    public const int FirstRefreshCount = 3;
    public const int RefreshEnemyExclusionCount = 3;

    /// <summary>
    /// The prices are created once with the config, so every reader of a property gets the same
    /// object.
    /// </summary>
    public CCurrencyPrice ProtectStreakCurrencyCost { get; } = new(new SCurrency(ECurrencyId.Hc, 5));
    public CRewardedVideoPrice ProtectStreakVideoRewardCost { get; } = new(ERewardedVideoPlacement.StreakProtection, 3);
    public CFreePrice ProtectStreakFreePrice { get; } = new(EFreePriceId.ProtectArenaStreak, 1);
    public CCurrencyPrice RefreshCurrencyCost { get; } = new(new SCurrency(ECurrencyId.Hc, 3));
    public CRewardedVideoPrice RefreshVideoRewardCost { get; } = new(ERewardedVideoPlacement.RefreshArenaEnemies, 5);

    /// <summary>
    /// Within a set each band starts where the one before ends, so move both bounds together or a
    /// gap or overlap appears. In the two smaller sets only the two lowest bands may fall back on
    /// weaker opponents.
    /// </summary>
    public IReadOnlyDictionary<EArenaGeneration, CArenaEnemyGeneration[]> ArenaGeneration { get; } =
        new Dictionary<EArenaGeneration, CArenaEnemyGeneration[]>
        {
            [EArenaGeneration.Default] =
            [
                Band(0.6f, 0.7f), Band(0.7f, 0.8f), Band(0.8f, 0.9f), Band(0.9f, 1.0f), Band(1.0f, 1.2f), Band(1.2f, 1.4f),
                Band(1.4f, 1.5f), Band(1.5f, 1.6f), Band(1.6f, 2.0f),
            ],
            [EArenaGeneration.FirstRefresh] =
            [
                Band(0.4f, 0.5f, canUseZeroMin: true), Band(0.5f, 0.7f, canUseZeroMin: true), Band(0.7f, 0.9f), Band(0.9f, 1.2f),
            ],
            [EArenaGeneration.FirstDivision] =
            [
                Band(0.7f, 0.75f, canUseZeroMin: true), Band(0.75f, 0.84f, canUseZeroMin: true), Band(0.84f, 0.9f),
                Band(0.9f, 0.95f), Band(0.95f, 1.3f), Band(1.3f, 1.5f),
            ],
        };

    /// <summary>Cells on each side.</summary>
    public int UnitCount { get; } = CStageConfig.LayoutToUnitCount(ArenaLayout);

    /// <summary>What a victory is worth after none, one, two and more victories in a row.</summary>
    public float[] WinStreaks { get; } = [1, 1.5f, 2, 2.5f, 3];

    /// <summary>
    /// The last valid index of WinStreaks, 4 for five multipliers. A streak of 4 pays 10 * 3 = 30
    /// points, and a higher one would index past the array.
    /// </summary>
    public int MaxWinStreak => WinStreaks.Length - 1;

    /// <summary>The points of a victory. Halves go to the even neighbour.</summary>
    public int GetWinPoints(int winStreak) => (int)MathF.Round(CLeaguesConfig.WinRewardCount * WinStreaks[winStreak]);

    /// <summary>The step after a victory.</summary>
    public int GetNextWinStreak(int winStreak) => Math.Min(winStreak + 1, MaxWinStreak);

    /// <summary>
    /// Asks for one opponent per band, so the length of a set is also its number of opponents: 9, 4
    /// and 6.
    /// </summary>
    private static CArenaEnemyGeneration Band(float minPower, float maxPower, bool canUseZeroMin = false) =>
        new(minPower, maxPower, 1, canUseZeroMin);
}
