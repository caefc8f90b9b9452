using VornEngine;

namespace Engine;

/// <summary>
/// What is shipped beside the game and needs no bundle: the first scenes, settings and English texts. Names are paths
/// without ending, in any letter case.
/// </summary>
public static class Resources
{
    private static Dictionary<string, string>? pathsByName;
    private static string listedFrom = "";

    static Resources() => StaticState.OnRestart(() => pathsByName = null);

    /// <summary>Null when nothing of that name and type is there.</summary>
    public static T? Load<T>(string path) where T : class => null;

    /// <summary>The text of a file; null when there is none.</summary>
    public static string? Text(string path) => Paths().TryGetValue(path, out var file) ? File.ReadAllText(file) : null;

    private static Dictionary<string, string> Paths()
    {
        var folder = Path.Combine(Folders.Game, "Resources");
        if (pathsByName != null && listedFrom == folder)
            return pathsByName;

        pathsByName = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        if (Directory.Exists(folder))
            foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
                pathsByName[Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/')] = file;
        listedFrom = folder;
        return pathsByName;
    }
}
