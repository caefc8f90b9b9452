/*
 * Pairs an icon id with a sprite set in authored data, and declares the manager that handles these
 * configs by the same id.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The picture of the last daily reward.</summary>
public sealed class CDailyRewardsFinalRewardCustomIconConfig : CConfig<EDailyRewardsFinalRewardCustomIconId>
{
    [Authored] private Sprite icon = null!;

    public Sprite Icon => icon;
}

public sealed class CDailyRewardsFinalRewardCustomIconConfigManager : CConfigManager<EDailyRewardsFinalRewardCustomIconId, CDailyRewardsFinalRewardCustomIconConfig>;
