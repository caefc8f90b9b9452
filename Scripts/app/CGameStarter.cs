/*
 * Starts the program in two stages, since the services themselves lie in a bundle. OnStart creates
 * logging, Firebase and analytics by hand, then Begin tries to open the core bundles, up to
 * MostAttempts times. When that succeeds, RunServices instantiates the project context from them
 * and runs the scene context, after which the injected fields can be used. Begin then starts the
 * remaining initializations and loads the loading scene; when it fails, the application exits.
 */
using System.Collections;
using Engine;
using VornEngine;
using static Client.CAnalytics;

namespace Client;

/// <summary>Brings the game up: first the bundles that everything stands on, then its services and the scene in which the player connects.</summary>
public sealed class CGameStarter : Component
{
    private const int MostAttempts = 10;

    /// <summary>
    /// Points into the core bundle, so it can be instantiated only after Begin has opened that
    /// bundle.
    /// </summary>
    private static readonly SBundleLink projectContextLink = new((int)EBundleId.Core, SBundleObject.CrateFromAssetName("Project"));

    /// <summary>Runs when the services are there.</summary>
    [Authored] private SceneContext sceneContext = null!;

    /// <summary>Goes on with the services.</summary>
    [Authored] private CBundleManager bundleManager = null!;

    [Authored] private Label loadingStateText = null!;

    /// <summary>
    /// This field and the three after it stay null until Ctor is called. Code that runs before
    /// RunServices, the failure path included, must not touch them.
    /// </summary>
    private CFacebook facebook = null!;
    private CRunOnMainThread runOnMainThread = null!;
    private CQrTranslation translation = null!;
    private CSceneManager sceneManager = null!;

    // Both are there before all services, to hear of whatever goes wrong with them.
    private CQrFirebase firebase = null!;
    private CAnalytics analytics = null!;

    protected override void OnStart()
    {
        CDebug.Init(new CQrEngineLogger());
        firebase = CQrFirebase.Create();
        analytics = new CAnalytics(firebase.Analytics);
        Run(Begin());
    }

    private IEnumerator Begin()
    {
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.Start);
        yield return null;
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.CachingReady);

        // Running differs from None, so the loop is entered at least once. After two failures and
        // a success there were three requests and two fatal log entries; after ten failures the
        // last error remains and leads to the exit below.
        var error = EBundleLoadResult.Running;
        for (var attempt = 0; attempt < MostAttempts && error != EBundleLoadResult.None; attempt++)
        {
            var request = bundleManager.LoadCoreBundles();
            yield return Open(request);
            error = request.Error;
            if (error != EBundleLoadResult.None)
                CDebug.LogFatal($"Core bundle load error - {error}, {request.PadError}!", ELogCategory.Ventry);
        }
        if (error != EBundleLoadResult.None)
        {
            analytics.LoadCoreBundlesFailed();
            // The services that would do so later never come.
            _ = analytics.InitializeProviders();
            firebase.Dispose();
            CExitHandler.ExitApp();
            yield break;
        }

        // The very next statement uses the translation, so the services must have been handed to
        // Ctor by the time this returns.
        RunServices();
        loadingStateText.Text = translation.GetInitText();

        // Nobody waits for these. What is told meanwhile is sent later.
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.InitializingFirebase);
        _ = firebase.Init();
        yield return null;
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.InitializingAnalytics);
        _ = analytics.InitializeProviders();
        yield return null;

        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.InitializingFacebook);
        facebook.Init(runOnMainThread);
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.LoadLoadingScene);
        sceneManager.LoadGameLoad();
    }

    /// <summary>
    /// The outcome stays in the request: Begin reads its error only after this has ended, when both
    /// loading and unpacking are over.
    /// </summary>
    private IEnumerator Open(CBundleRequest request)
    {
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.LoadingCoreBundleStarted);
        while (request.IsProcessing)
            yield return null;
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.CoreBundleUnpacking);
        yield return request.UnpackBundles();
    }

    private void RunServices()
    {
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.CreatingProjectContext);
        var project = bundleManager.Instantiate<ProjectContext>(projectContextLink, EBundleCacheType.None, pLoadSubAssets: false)!;
        // The services have to outlive the scene that started them, because Begin ends by loading
        // another one.
        Objects.KeepAcrossScenes(project.Object);
        // As a child of the project, the bundle manager is kept across scenes with it, and
        // CProjectInstaller can find it. Without this step the installer would create a second one
        // that knows nothing of the opened core bundles.
        bundleManager.Transform.SetParent(project.Transform, keepWorld: false);
        // Must come before the context runs, so that the services get the analytics and Firebase
        // objects already in use here.
        project.Object.Get<CServicesInstaller>()!.SetAnalytics(analytics, firebase);
        analytics.FirstTechnicalFlow(EFirstTechnicalFlow.ContextRun);
        sceneContext.Run();
    }

    private void Ctor(CFacebook facebook, CRunOnMainThread runOnMainThread, CQrTranslation translation, CSceneManager sceneManager)
    {
        this.facebook = facebook;
        this.runOnMainThread = runOnMainThread;
        this.translation = translation;
        this.sceneManager = sceneManager;
    }
}
