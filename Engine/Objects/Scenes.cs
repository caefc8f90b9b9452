using VornEngine;

namespace Engine;

/// <summary>The scenes that are loaded, and those on their way.</summary>
public static class Scenes
{
    private static readonly List<Scene> LoadedScenes = [];
    private static readonly List<SceneLoad> Loads = [];
    private static readonly List<SceneUnload> Unloads = [];

    /// <summary>Nobody has asked for it yet.</summary>
    private static SceneLoad? ahead;

    static Scenes() => StaticState.OnRestart(Restart);

    /// <summary>New objects without a parent belong to it.</summary>
    public static Scene Active { get; private set; } = new("");

    /// <summary>Holds what survives scene loads.</summary>
    public static Scene Kept { get; private set; } = new("Kept");

    public static IReadOnlyList<Scene> Loaded => LoadedScenes;

    /// <summary>Raised when a scene has been switched in and its objects are awake.</summary>
    public static Signal<Scene> SceneLoaded { get; } = new();

    /// <summary>All scenes with living objects.</summary>
    internal static IEnumerable<Scene> All => LoadedScenes.Append(Kept);

    internal static bool IsLoading => Loads.Count > 0;

    /// <summary>Loads a scene file. It is switched in at a following frame's scene phase, in place of all others unless it is additive.</summary>
    public static SceneLoad Load(string name, bool additive = false)
    {
        var load = !additive && ahead?.Name == name ? ahead : new SceneLoad(name, additive);
        ahead = null;
        Loads.Add(load);
        return load;
    }

    /// <summary>Reads what a scene needs in frames that have time for it, so that the next <see cref="Load"/> has less to do.</summary>
    public static void ReadAhead(string name) => ahead = new SceneLoad(name, additive: false, isUrgent: true);

    /// <summary>Takes a scene away at the next scene phase.</summary>
    public static IWaitable Unload(string name)
    {
        var scene = LoadedScenes.Find(scene => scene.Name == name && !Unloads.Exists(unload => unload.Scene == scene));
        if (scene == null)
            return Unloads.Find(unload => unload.Scene.Name == name) ?? throw NotLoaded(name);

        var unload = new SceneUnload(scene);
        Unloads.Add(unload);
        return unload;
    }

    public static void SetActive(string name) => Active = LoadedScenes.Find(scene => scene.Name == name) ?? throw NotLoaded(name);

    /// <summary>In <see cref="Phase.Scenes"/>.</summary>
    internal static void SwitchIn()
    {
        for (var i = 0; i < Unloads.Count; i++)
        {
            Remove(Unloads[i].Scene);
            Unloads[i].KeepWaiting = false;
        }
        Unloads.Clear();
        if (LoadedScenes.Count == 0)
            LoadedScenes.Add(Active = new Scene(""));

        // A scene that asks for the next one while it wakes is seen first. Whoever quits sees no further one.
        for (var count = Loads.Count; count > 0 && !App.IsQuitting; count--)
        {
            var load = Loads[0];
            if (load.Name.Length > 0 && !TemplateLibrary.HasScene(load.Name))
                Refuse(load);
            else if (load.Prepare())
                Enter(load);
            else
                return;
        }
        ahead?.Prepare();
    }

    internal static void UnloadAll()
    {
        RemoveLoaded();
        Life.Close(Kept);
        Life.RemoveDestroyed();
        Active = new Scene("");
    }

    private static void RemoveLoaded()
    {
        for (var i = LoadedScenes.Count - 1; i >= 0; i--)
            Remove(LoadedScenes[i]);
    }

    private static void Enter(SceneLoad load)
    {
        Loads.Remove(load);
        var scene = new Scene(load.Name);
        if (!load.IsAdditive)
        {
            RemoveLoaded();
            Active = scene;
            Time.StartScene();
        }
        LoadedScenes.Add(scene);
        try
        {
            Fill(scene);
        }
        catch (Exception fault)
        {
            // Whoever waits for the scene goes on with what there is of it.
            EngineLog.Write(fault);
        }
        load.IsDone = true;
        SceneLoaded.Raise(scene);
        load.Completed.Raise();
    }

    /// <summary>The present scene stays.</summary>
    private static void Refuse(SceneLoad load)
    {
        Loads.Remove(load);
        load.IsDone = true;
        EngineLog.Write(LogType.Error, $"There is no scene '{load.Name}'");
    }

    /// <summary>Builds all objects, injects them if the scene wants it so, and wakes them together.</summary>
    private static void Fill(Scene scene)
    {
        var roots = scene.Name.Length == 0 ? [] : TemplateLibrary.ReadScene(scene.Name);
        foreach (var root in roots)
            root.Transform.EnterScene(scene);
        if (roots.Select(root => root.GetInChildren<SceneContext>()).FirstOrDefault(context => context != null) is { AutoRun: true } context)
            context.Run();
        Life.WakeAll(roots);
    }

    private static ArgumentException NotLoaded(string name) => new($"No scene '{name}' is loaded");

    private static void Remove(Scene scene)
    {
        Life.Close(scene);
        scene.Context?.End();
        LoadedScenes.Remove(scene);
        if (Active == scene && LoadedScenes.Count > 0)
            Active = LoadedScenes[0];
    }

    private static void Restart()
    {
        LoadedScenes.Clear();
        Loads.Clear();
        Unloads.Clear();
        ahead = null;
        Active = new Scene("");
        Kept = new Scene("Kept");
        LoadedScenes.Add(Active);
        SceneLoaded.RemoveAll();
        Life.Restart();
        ContextKernel.Restart();
        ProjectContext.Restart();
        Container.Restart();
    }

    private sealed class SceneUnload(Scene scene) : IWaitable
    {
        public Scene Scene { get; } = scene;
        public bool KeepWaiting { get; set; } = true;
    }
}
