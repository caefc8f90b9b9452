/*
 * Ties the shared quest config to weekly ids, so other ids do not compile.
 */
namespace ServerData;

public sealed class CWeeklyQuestConfig(EWeeklyQuestId id, int count, IReward[] rewards, int minPlayerLevel, int maxPlayerLevel)
    : CBaseQuestConfig<EWeeklyQuestId>(id, count, rewards, minPlayerLevel, maxPlayerLevel);
