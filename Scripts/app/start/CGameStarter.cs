using System.Collections;
using Engine;
using static Client.CAnalytics;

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

    // Both are there before all services, to hear of whatever goes wrong with them.
    private CQrFirebase firebase = null!;
    private CAnalytics analytics = null!;

    protected override void OnStart()
    {
        firebase = CQrFirebase.Create();
        analytics = new CAnalytics(firebase.Analytics);
        Run(Begin());
    }

    private IEnumerator Begin()
    {
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.Start);
        yield return null;

        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.CreatingProjectContext);
        var services = Objects.Copy(project);
        Objects.KeepAcrossScenes(services.Object);
        services.Object.Get<CServicesInstaller>()!.SetAnalytics(analytics, firebase);
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.ContextRun);
        sceneContext.Run();
        loadingStateText.Text = translation.GetInitText();

        // Nobody waits for these. What is told meanwhile is sent later.
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.InitializingFirebase);
        _ = firebase.Init();
        yield return null;
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.InitializingAnalytics);
        _ = analytics.InitializeProviders();
        yield return null;

        // No social network wants to be greeted on this machine. The step stays, so that the way is the same everywhere.
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.InitializingFacebook);
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.LoadLoadingScene);
        sceneManager.LoadGameLoad();
    }

    private void Ctor(CQrTranslation translation, CSceneManager sceneManager)
    {
        this.translation = translation;
        this.sceneManager = sceneManager;
    }
}
