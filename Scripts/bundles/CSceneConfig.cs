using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>A scene and what has to be loaded for it.</summary>
public class CSceneConfig : CConfig<ESceneId>
{
    [Authored] private string sceneName = "";
    [Authored] private ESceneBundleId bundleId = ESceneBundleId.None;

    public string SceneName => sceneName;
    public ESceneBundleId BundleId => bundleId;

    public virtual void RegisterData(CBundleData bundleData) => bundleData.AddBundle((int)bundleId);
}
