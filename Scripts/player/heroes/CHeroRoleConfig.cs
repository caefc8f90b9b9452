/*
 * Gives each hero role its icon, which CHeroRole shows; the manager finds configs by role.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

public sealed class CHeroRoleConfig : CConfig<EHeroRole>
{
    [Authored] private Sprite icon = null!;

    public Sprite Icon => icon;
}

public sealed class CHeroRoleConfigManager : CConfigManager<EHeroRole, CHeroRoleConfig>;
