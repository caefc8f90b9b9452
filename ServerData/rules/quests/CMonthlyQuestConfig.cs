/*
 * Ties the shared quest config to monthly ids, so other ids do not compile.
 */
namespace ServerData;

public sealed class CMonthlyQuestConfig(EMonthlyQuestId id, int count, IReward[] rewards, int minPlayerLevel, int maxPlayerLevel)
    : CBaseQuestConfig<EMonthlyQuestId>(id, count, rewards, minPlayerLevel, maxPlayerLevel);
