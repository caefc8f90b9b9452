/*
 * Closes the generic config manager over ECharacterId and CCharacterModelConfig and adds nothing.
 */
namespace Client;

public sealed class CCharacterModelConfigManager : CConfigManager<ECharacterId, CCharacterModelConfig>;
