using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Takes the player from scene to scene.</summary>
public partial class CSceneManager : Component, IScenes
{
    public readonly CEvent<CSceneConfig> OnSceneLoadCompleted = new();

    private CSceneConfigManager sceneConfigManager = null!;
    private CLoadingScreen loadingScreen = null!;
    private CQrTranslation translation = null!;
    private CAnalytics analytics = null!;
    private CFirebaseCrashlytics crashlytics = null!;
    private CBundleManager bundleManager = null!;
    private CBundleStageLoader bundleStageLoader = null!;
    private CDialogController dialogController = null!;
    private CSceneUnloader sceneUnloader = null!;

    private CSceneConfig mainMenu = null!;
    private CSceneConfig gameLoad = null!;

    /// <summary>The way to the scene that was asked for last. Who changes their mind on the way takes another one.</summary>
    private Routine? change;

    private int countChanges;

    public CEvent OnGameRestartCalled { get; } = new();

    /// <summary>The last scene that was asked for, without those that are loaded beside it.</summary>
    public CSceneConfig? CurrentScene { get; protected set; }

    /// <summary>None outside of fights, and until a fight's place is there.</summary>
    public CStage? CurrentStage { get; protected set; }

    public bool IsMainMenuOpen => CurrentScene == mainMenu;

    public void LoadMainMenu(Action? callback = null) =>
        LoadScene(mainMenu, bundleStageLoader.GetMainMenuBundleData(CBundleManager.MainMenuBundles), null, callback, useLoadingScreen: CurrentScene != gameLoad);

    /// <summary>Goes to the place where a stage is fought. The fight begins there by itself.</summary>
    public virtual void LoadStage(CStage stage, CHero?[] playerHeroes, bool isTutorial, Action? callback = null) =>
        LoadScene(sceneConfigManager.GetConfig(stage.SceneId)!, bundleStageLoader.GetBundlesForStage(stage, playerHeroes), null, () =>
        {
            callback?.Invoke();
            CurrentStage = stage;
        }, useLoadingScreen: true);

    public virtual void LoadGameRestart()
    {
        OnGameRestartCalled.Invoke();
        LoadGameLoad();
    }

    public void LoadGameLoad() => LoadScene(gameLoad, null, null, null, useLoadingScreen: false);

    public void LoadBlankScene(Action? onDone) => LoadScene(sceneConfigManager.GetConfig(ESceneId.Blank)!, null, null, onDone, useLoadingScreen: false);

    /// <summary>Replaces all scenes.</summary>
    /// <param name="bundleData">What they need; null when that is open.</param>
    /// <param name="additiveScenes">Stand beside the first one.</param>
    public void LoadScene(CSceneConfig primary, CBundleData? bundleData, IReadOnlyList<CSceneConfig>? additiveScenes, Action? onComplete, bool useLoadingScreen)
    {
        if (change != null)
            Stop(change);
        // The scenes that only lead to others have nothing to clear away, and stay until the next one is there.
        var hasContent = sceneConfigManager.GetConfig(Scenes.Active.Name)?.Id is not (ESceneId.Start or ESceneId.GameLoad);
        (CurrentStage, CurrentScene, change) = (null, primary, null);
        var number = ++countChanges;
        var bundles = bundleData?.GetBundles();
        if (!useLoadingScreen)
        {
            Begin(null);
            return;
        }

        // It takes a moment until the loading screen covers everything.
        if (!hasContent && bundles != null && bundleManager.AreBundlesLoaded(bundles))
            Scenes.ReadAhead(primary.SceneName);

        CLoadingBar bar = null!;
        bar = loadingScreen.Show(() => Begin(bar));
        bar.SetStateText(translation.GetInitText());

        void Begin(CLoadingBar? bar)
        {
            if (number != countChanges)
                return;

            sceneUnloader.PrepareUnload();
            change = Run(ChangeScene(new CSceneChange(primary, bundles, additiveScenes ?? [], onComplete, bar), hasContent));
        }
    }

    private void Ctor(
        CSceneConfigManager sceneConfigManager, CLoadingScreen loadingScreen, CQrTranslation translation, CAnalytics analytics,
        CFirebaseCrashlytics crashlytics, CBundleManager bundleManager, CBundleStageLoader bundleStageLoader, CDialogController dialogController,
        CSceneUnloader sceneUnloader, CStepAudioHolder stepAudioHolder, CSettings settings)
    {
        this.sceneConfigManager = sceneConfigManager;
        this.loadingScreen = loadingScreen;
        this.translation = translation;
        this.analytics = analytics;
        this.crashlytics = crashlytics;
        this.bundleManager = bundleManager;
        this.bundleStageLoader = bundleStageLoader;
        this.dialogController = dialogController;
        this.sceneUnloader = sceneUnloader;
        mainMenu = sceneConfigManager.GetConfig(ESceneId.MainMenu)!;
        gameLoad = sceneConfigManager.GetConfig(ESceneId.GameLoad)!;
        Listen(OnSceneLoadCompleted, stepAudioHolder.OnSceneLoad);
        Listen(OnGameRestartCalled, () => settings.BatterySavingModeEnabled.Value = false);
        if (bundleManager.Packs is CLocalPacks packs)
            packs.MobileDataQuestion = AskForMobileData;
    }
}
