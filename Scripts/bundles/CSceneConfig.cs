using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>A scene and what has to be loaded for it.</summary>
public class CSceneConfig : CConfig<ESceneId>
{
    [Authored] private string sceneName = "";
    [Authored] private ESceneBundleId bundleId = ESceneBundleId.None;
    [Authored] private ETunerScene tunerScene;

    public string SceneName => sceneName;
    public ESceneBundleId BundleId => bundleId;
    public ETunerScene TunerScene => tunerScene;

    public virtual void RegisterData(CBundleData bundleData) => bundleData.AddBundle((int)bundleId);
}

/// <summary>By what name measurements know a scene.</summary>
public enum ETunerScene
{
    Invalid = 0,
    AssetsScenesStart = 1,
}
