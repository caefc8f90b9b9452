using System.Collections;
using Engine;

namespace Client;

/// <summary>Brings the game up: first its services, then the scene in which the player connects.</summary>
public sealed class CGameStarter : Component
{
    /// <summary>A template.</summary>
    [Authored] private ProjectContext project = null!;

    /// <summary>Runs when the services are there.</summary>
    [Authored] private SceneContext sceneContext = null!;

    [Authored] private Label loadingStateText = null!;

    private CQrTranslation translation = null!;
    private CSceneManager sceneManager = null!;

    protected override void OnStart() => Run(Begin());

    private IEnumerator Begin()
    {
        yield return null;
        ProjectContext.Start(project);
        sceneContext.Run();
        loadingStateText.Text = translation.GetInitText();
        sceneManager.LoadGameLoad();
    }

    private void Ctor(CQrTranslation translation, CSceneManager sceneManager)
    {
        this.translation = translation;
        this.sceneManager = sceneManager;
    }
}
