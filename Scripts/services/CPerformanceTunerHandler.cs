using Engine;

namespace Client;

/// <summary>Says which scene a measurement of the game's speed belongs to. Nobody measures on a desktop, so nobody tells it of scenes.</summary>
public sealed class CPerformanceTunerHandler(CSceneConfigManager sceneConfigManager)
{
    public ETunerScene Annotation { get; private set; }

    public void SceneChanged(Scene from, Scene to) => Annotation = sceneConfigManager.GetConfig(to.Name)?.TunerScene ?? ETunerScene.Invalid;
}
