using ServerData;

namespace Client;

public sealed class CSceneConfigManager : CConfigManager<ESceneId, CSceneConfig>
{
    /// <summary>None for a scene without a config.</summary>
    public CSceneConfig? GetConfig(string sceneName) => Array.Find(Configs, config => config.SceneName == sceneName);
}
