using Engine;

namespace Client;

/// <summary>Holds what can be seen of a scene, so that it can make room for another one.</summary>
public sealed class CSceneRootController : Component
{
    [Authored] private Transform root = null!;

    public void SetActive(bool state) => root.Object.SetActive(state);
}
