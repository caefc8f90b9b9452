/*
 * Adds an affinity and its opening weekdays to a dungeon; OpenDays is a read-only view of the
 * passed array, not a copy.
 */
namespace ServerData;

/// <summary>A dungeon of one affinity.</summary>
public sealed class CAffinityDungeonConfig(CGameModeConfig gameMode, EAffinity affinity, ESceneId sceneId, DayOfWeek[] openDays)
    : CDungeonConfig(gameMode, sceneId)
{
    public EAffinity Affinity { get; } = affinity;
    public IReadOnlyList<DayOfWeek> OpenDays { get; } = openDays;
}
