namespace Engine;

/// <summary>The templates and scenes of all content files. A template is read once.</summary>
internal static class TemplateLibrary
{
    private const string Templates = "Templates/";
    private const string Menus = "Menus/";
    private const string Scenes = "Scenes/";

    private static readonly Dictionary<string, SceneObject> Loaded = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Templates that may go unless somebody else still holds them.</summary>
    private static readonly List<(string Path, WeakReference<SceneObject> Template)> Loose = [];

    /// <summary>Templates whose files are being read right now.</summary>
    private static readonly HashSet<string> Unfinished = new(StringComparer.OrdinalIgnoreCase);

    public static bool Has(string name) => PathOf(name) != null;

    /// <summary>Somebody asks for it while it is being read, so it needs itself.</summary>
    public static bool IsUnfinished(string name) => PathOf(name) is { } path && Unfinished.Contains(path);

    public static bool HasScene(string name) => Content.PathOf(Scenes + name) != null;

    public static SceneObject? Find(string name)
    {
        if (PathOf(name) is not { } path)
            return null;

        if (Loose.Count > 0)
            HoldAgain();
        if (!Loaded.ContainsKey(path) && Unfinished.Add(path))
        {
            try
            {
                Content.Read(path, root => new ObjectReader(root).ReadTemplate(path[(path.LastIndexOf('/') + 1)..], o => Loaded[path] = o));
            }
            finally
            {
                Unfinished.Remove(path);
            }
        }
        return Loaded.GetValueOrDefault(path);
    }

    /// <summary>The component of a template, or the object itself, that a reference of this type means.</summary>
    public static EngineObject? PartOf(SceneObject o, Type type)
    {
        if (type.IsAssignableFrom(typeof(SceneObject)))
            return o;

        return type.IsInstanceOfType(o.Main) ? o.Main : o.Get(type);
    }

    /// <summary>The root objects of a scene file, dormant.</summary>
    public static List<SceneObject> ReadScene(string name)
    {
        var roots = new List<SceneObject>();
        if (Content.PathOf(Scenes + name) is { } path)
            Content.Read(path, root => new ObjectReader(root).ReadScene(roots));
        return roots;
    }

    /// <summary>The templates that a scene file names, directly or through others. Those that others need come first.</summary>
    /// <param name="words">Gets all else that these files say; there may be names of assets among it.</param>
    public static List<string> UsedBy(string scene, HashSet<string> words)
    {
        var found = new List<string>();
        Collect(Scenes + scene, found, [], words);
        return found;
    }

    /// <summary>Every template file with its template, for those who check them all.</summary>
    public static List<(string File, SceneObject Object)> ReadAll()
    {
        var all = new List<(string, SceneObject)>();
        foreach (var path in Content.PathsIn(Templates).Concat(Content.PathsIn(Menus)))
        {
            var name = Content.ShortName(path);
            if (PathOf(name) != path)
                Content.Faults.Add(Content.FileOf(path), 1, $"there is another template '{name}'");
            else if (Find(name) is { } template)
                all.Add((Content.FileOf(path), template));
        }
        return all;
    }

    public static List<(string File, List<SceneObject> Roots)> ReadAllScenes() =>
        [.. Content.PathsIn(Scenes).Select(path => (Content.FileOf(path), ReadScene(Content.ShortName(path))))];

    /// <summary>From now on a template stays only if somebody else holds it.</summary>
    public static void Loosen()
    {
        Loose.AddRange(Loaded.Select(entry => (entry.Key, new WeakReference<SceneObject>(entry.Value))));
        Loaded.Clear();
    }

    public static void HoldAgain()
    {
        foreach (var (path, loose) in Loose)
            if (loose.TryGetTarget(out var template))
                Loaded.TryAdd(path, template);
        Loose.Clear();
    }

    public static void Clear()
    {
        Loaded.Clear();
        Loose.Clear();
    }

    private static string? PathOf(string name)
    {
        var path = name.Replace('.', '/');
        return Content.PathOf(Templates + path) ?? Content.PathOf(Menus + path);
    }

    private static void Collect(string path, List<string> into, HashSet<string> seen, HashSet<string> words)
    {
        if (!seen.Add(path))
            return;

        foreach (var name in Content.WordsOf(path))
            if (words.Add(name) && PathOf(name) is { } template)
                Collect(template, into, seen, words);
        if (!path.StartsWith(Scenes, StringComparison.OrdinalIgnoreCase))
            into.Add(Content.ShortName(path));
    }
}
