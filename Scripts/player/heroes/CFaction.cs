using Engine;
using ServerData;

namespace Client;

/// <summary>The people that a hero belongs to.</summary>
public sealed class CFaction(CFactionConfig config, CQrTranslation translation)
{
    public Sprite Icon => config.Icon;
    public string FactionName => translation.GetFactionName(config.Id);
    public ESceneId HeroesMenuSceneId => config.HeroesMenuSceneId;
}
