using Engine;
using ServerData;
using VornEngine;

namespace Client;

public sealed class CFactionConfig : CConfig<EFactionId>
{
    [Authored] private Sprite icon = null!;

    /// <summary>Stands behind the heroes of this faction in their menu.</summary>
    [Authored] private ESceneId heroesMenuSceneId;

    public Sprite Icon => icon;
    public ESceneId HeroesMenuSceneId => heroesMenuSceneId;
}

public sealed class CFactionConfigManager : CConfigManager<EFactionId, CFactionConfig>;
