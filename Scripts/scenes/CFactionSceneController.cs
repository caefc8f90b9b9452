using Engine;

namespace Client;

/// <summary>Takes the place of what can be seen of the scene below, for as long as its own scene is there.</summary>
public sealed class CFactionSceneController : Component
{
    protected override void OnStart() => SetActive(false);

    protected override void OnDestroy() => SetActive(true);

    private static void SetActive(bool state)
    {
        foreach (var below in Objects.FindAll<CSceneRootController>(inactive: true))
            below.SetActive(state);
    }
}
