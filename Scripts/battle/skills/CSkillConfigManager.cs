/*
 * Binds the generic config manager to skill configs keyed by ESkillId, adding no members.
 */
using ServerData;

namespace Client;

public sealed class CSkillConfigManager : CConfigManager<ESkillId, CSkillConfig>;
