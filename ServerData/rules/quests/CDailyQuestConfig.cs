/*
 * Ties the shared quest config to daily ids, so other ids do not compile.
 */
namespace ServerData;

public sealed class CDailyQuestConfig(EDailyQuestId id, int count, IReward[] rewards, int minPlayerLevel, int maxPlayerLevel)
    : CBaseQuestConfig<EDailyQuestId>(id, count, rewards, minPlayerLevel, maxPlayerLevel);
