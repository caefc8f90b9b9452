using VornEngine;

namespace Engine;

public static class Scenes
{
    private static readonly List<Scene> LoadedScenes = [];

    static Scenes() => StaticState.OnRestart(Restart);

    public static Scene Active { get; private set; } = new("");

    /// <summary>Holds what survives scene loads.</summary>
    public static Scene Kept { get; private set; } = new("Kept");

    public static IReadOnlyList<Scene> Loaded => LoadedScenes;

    /// <summary>Raised when a scene has been switched in and its objects are awake.</summary>
    public static Signal<Scene> SceneLoaded { get; } = new();

    /// <summary>All scenes with living objects.</summary>
    internal static IEnumerable<Scene> All => LoadedScenes.Contains(Active) ? LoadedScenes.Append(Kept) : LoadedScenes.Append(Active).Append(Kept);

    /// <summary>Loads a scene file. It is switched in at a following frame's scene phase, in place of all others unless it is additive.</summary>
    public static SceneLoad Load(string name, bool additive = false) => throw new NotImplementedException(name + additive);

    public static IWaitable Unload(string name) => throw new NotImplementedException(name);

    public static void SetActive(string name) =>
        Active = LoadedScenes.Find(scene => scene.Name == name) ?? throw new ArgumentException($"No scene '{name}' is loaded");

    private static void Restart()
    {
        LoadedScenes.Clear();
        Active = new Scene("");
        Kept = new Scene("Kept");
        SceneLoaded.RemoveAll();
        Life.Restart();
    }
}
