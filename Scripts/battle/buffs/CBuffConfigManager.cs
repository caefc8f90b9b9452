/*
 * Ties the general config manager to buff ids and their configs.
 */
using ServerData;

namespace Client;

public sealed class CBuffConfigManager : CConfigManager<EBuffId, CBuffConfig>;
