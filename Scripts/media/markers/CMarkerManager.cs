/*
 * Holds the marker configs by EMarkerId, with all behaviour inherited from CConfigManager.
 */
namespace Client;

public sealed class CMarkerManager : CConfigManager<EMarkerId, CMarkerConfig>;
