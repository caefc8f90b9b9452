using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>How scenes come and go.</summary>
public partial class CSceneManager
{
    /// <summary>Loads a scene beside the present ones.</summary>
    /// <param name="setActive">New objects without a parent belong to it.</param>
    public void LoadAdditiveScene(ESceneId id, bool setActive, Action? onComplete) => LoadAdditiveScene(sceneConfigManager.GetConfig(id)!, setActive, onComplete);

    /// <inheritdoc cref="LoadAdditiveScene(ESceneId, bool, Action?)"/>
    public void LoadAdditiveScene(CSceneConfig config, bool setActive, Action? onComplete) => Run(AddScene(config, setActive, onComplete));

    public void UnloadAdditiveScene(ESceneId id, Action? onComplete) => UnloadScene(sceneConfigManager.GetConfig(id)!, onComplete);

    public void UnloadScene(CSceneConfig config, Action? onComplete)
    {
        if (CurrentScene == config)
            CurrentScene = null;
        Run(RemoveScene(config, onComplete));
    }

    /// <param name="clearsFirst">What is there now is large. It goes before the next scene comes.</param>
    private IEnumerator ChangeScene(CSceneChange wanted, bool clearsFirst)
    {
        if (clearsFirst)
        {
            yield return Scenes.Load(sceneConfigManager.GetConfig(ESceneId.Blank)!.SceneName);
            // Ending all of it takes up to 10 ms, and collecting it 30: each has a frame of its own.
            yield return null;
            yield return Assets.ReleaseUnused();
        }

        var bar = wanted.Bar;
        var progress = new CSceneLoadingProgressData();
        if (wanted.Bundles != null)
        {
            yield return LoadBundles(progress, wanted);
            if (progress.BundleLoadError != EBundleLoadResult.None)
            {
                TellOfMissingBundles(progress, wanted);
                yield break;
            }
        }

        bar?.SetStateText(translation.GetLoadingSceneText());
        Run(LoadScenes(progress, wanted.Primary, wanted.AdditiveScenes));
        while (!progress.SceneLoadSuccess)
        {
            bar?.SetProgress($"{100 * progress.SceneLoadProgress:0}%", progress.SceneLoadProgress);
            yield return null;
        }

        // It may still be there from a change that was given up.
        if (loadingScreen.IsShown)
            loadingScreen.Hide(() => Complete(wanted.OnComplete));
        else
            Complete(wanted.OnComplete);
    }

    private void Complete(Action? onComplete)
    {
        onComplete?.Invoke();
        if (analytics.FirstTechnicalFlowValue == CAnalytics.EFirstTechnicalFlow.LoadTutorialScene)
            analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.LoadTutorialSceneDone);
        else if (analytics.FirstTechnicalFlowValue == CAnalytics.EFirstTechnicalFlow.LoadMainMenuScene)
            analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.LoadMainMenuSceneDone);
    }

    /// <summary>The first scene replaces all others, so it has to come before those beside it.</summary>
    private IEnumerator LoadScenes(CSceneLoadingProgressData progress, CSceneConfig? primary, IReadOnlyList<CSceneConfig> additiveScenes)
    {
        crashlytics.Log($"Load scenes - {primary?.SceneName}, {string.Join(',', additiveScenes.Select(scene => scene.SceneName))}");
        var loads = new List<SceneLoad>();
        if (primary != null)
            loads.Add(Scenes.Load(primary.SceneName));
        foreach (var scene in additiveScenes)
            loads.Add(Scenes.Load(scene.SceneName, additive: true));

        while (loads.Exists(load => !load.IsDone))
        {
            progress.SceneLoadProgress = loads.Min(load => load.Progress);
            yield return null;
        }

        (progress.SceneLoadProgress, progress.SceneLoadSuccess) = (1, true);
        if (primary != null)
            OnSceneLoadCompleted.Invoke(primary);
        foreach (var scene in additiveScenes)
            OnSceneLoadCompleted.Invoke(scene);
    }

    private IEnumerator AddScene(CSceneConfig config, bool setActive, Action? onComplete)
    {
        yield return LoadScenes(new CSceneLoadingProgressData(), null, [config]);
        if (setActive)
            Scenes.SetActive(config.SceneName);
        onComplete?.Invoke();
    }

    /// <param name="Bundles">Null when everything is open.</param>
    /// <param name="Bar">Null without the loading screen.</param>
    private sealed record CSceneChange(
        CSceneConfig Primary, int[]? Bundles, IReadOnlyList<CSceneConfig> AdditiveScenes, Action? OnComplete, CLoadingBar? Bar);

    private static IEnumerator RemoveScene(CSceneConfig config, Action? onComplete)
    {
        yield return Scenes.Unload(config.SceneName);
        onComplete?.Invoke();
    }
}
