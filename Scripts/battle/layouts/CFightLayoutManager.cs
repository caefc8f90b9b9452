/*
 * Finds formation configs by their EFightLayout key, through inherited behaviour alone.
 */
using ServerData;

namespace Client;

public sealed class CFightLayoutManager : CConfigManager<EFightLayout, CFightLayoutConfig>;
