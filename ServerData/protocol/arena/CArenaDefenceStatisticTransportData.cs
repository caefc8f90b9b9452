/*
 * Carries the same three counters twice, overall and for the last week. All six constructor
 * arguments are plain ints, so a swapped pair still compiles: keep the order generated, targeted,
 * defended, with the overall ones first.
 */
namespace ServerData;

/// <summary>How often a defence was offered as an opponent, attacked, and held.</summary>
public sealed class CArenaDefenceStatisticTransportData(
    int overallGenerated, int overallTargeted, int overallDefended, int lastWeekGenerated, int lastWeekTargeted,
    int lastWeekDefended)
{
    public int OverallGenerated { get; private set; } = overallGenerated;
    public int OverallTargeted { get; private set; } = overallTargeted;
    public int OverallDefended { get; private set; } = overallDefended;
    public int LastWeekGenerated { get; private set; } = lastWeekGenerated;
    public int LastWeekTargeted { get; private set; } = lastWeekTargeted;
    public int LastWeekDefended { get; private set; } = lastWeekDefended;
}
