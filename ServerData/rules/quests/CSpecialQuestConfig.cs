/*
 * Ties the shared quest config to event ids, so other ids do not compile.
 */
namespace ServerData;

public sealed class CSpecialQuestConfig(ESpecialQuestId id, int count, IReward[] rewards, int minPlayerLevel, int maxPlayerLevel)
    : CBaseQuestConfig<ESpecialQuestId>(id, count, rewards, minPlayerLevel, maxPlayerLevel);
