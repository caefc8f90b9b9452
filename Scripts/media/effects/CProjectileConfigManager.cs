/*
 * Binds the generic config manager to projectile ids and their configs.
 */
namespace Client;

public sealed class CProjectileConfigManager : CConfigManager<EProjectileId, CProjectileConfig>;
