/*
 * Closes the generic config manager over EAgentId and CAgentConfig and adds nothing.
 */
namespace Client;

public sealed class CAgentConfigManager : CConfigManager<EAgentId, CAgentConfig>;
