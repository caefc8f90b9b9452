using VornEngine;

namespace Engine;

/// <summary>
/// Everything that content files and bundles hold, by name. A name is the path below Content without folder kind and
/// ending. Texts are read when they are first asked for; their faults go to the log. Main thread only.
/// </summary>
public static class Content
{
    private const string Templates = "Templates/";
    private const string Menus = "Menus/";
    private const string Configs = "Configs/";
    private const string Scenes = "Scenes/";
    private const string Themes = "Themes/";
    private const string Ending = ".xml";

    private static readonly List<ContentSource> Sources = [];

    /// <summary>Templates that may go unless somebody else still holds them.</summary>
    private static readonly List<(string Path, WeakReference<SceneObject> Template)> LooseTemplates = [];

    /// <summary>The source of each text, by its whole name. Later sources hide earlier ones.</summary>
    private static readonly Dictionary<string, TextFile> Texts = new(StringComparer.OrdinalIgnoreCase);

    private static readonly Dictionary<string, SceneObject?> LoadedTemplates = new(StringComparer.OrdinalIgnoreCase);
    private static readonly Dictionary<string, ConfigFile> ConfigFiles = new(StringComparer.OrdinalIgnoreCase);
    private static bool areThemesRead, areConfigsListed;
    private static int reportedFaults;

    /// <param name="Path">As the source writes it; whoever asks may use other letter cases.</param>
    private sealed record TextFile(ContentSource Source, string Path)
    {
        public string Read() => Source.ReadText(Path);
    }

    static Content() => StaticState.OnRestart(Clear);

    /// <summary>Sources that are there when the game starts, such as what is shipped outside of bundles.</summary>
    public static List<ContentSource> AtStart { get; } = [];

    /// <summary>All faults that were found since the start.</summary>
    internal static ContentFaults Faults { get; private set; } = new();


    public static void Add(ContentSource source)
    {
        Sources.Add(source);
        ListTexts(source);
        (areThemesRead, areConfigsListed) = (false, false);
    }

    /// <summary>Forgets the source and what was read from it. Copies and objects in use stay.</summary>
    public static void Remove(ContentSource source)
    {
        Sources.Remove(source);
        foreach (var (path, file) in Texts.ToList())
            if (file.Source == source)
                ConfigFiles.Remove(path);
        Texts.Clear();
        foreach (var other in Sources)
            ListTexts(other);
        // Any template may show something of this source.
        LoadedTemplates.Clear();
        (areThemesRead, areConfigsListed) = (false, false);
    }

    /// <summary>
    /// An asset, a config, a template or the main component of a template; null when there is none of that name. A template
    /// is not alive: copy it.
    /// </summary>
    public static T? Find<T>(string name) where T : class => Find(typeof(T), name) as T;

    public static object? Find(Type type, string name)
    {
        if (typeof(Asset).IsAssignableFrom(type))
            return FindAsset(type, name);

        return FindTemplate(name) is { } template ? PartOf(template, type) : null;
    }

    /// <summary>A text by its whole path, such as <c>Texts/English</c>: of a source, or shipped beside the game.</summary>
    public static string? Text(string path) => Texts.TryGetValue(path, out var file) ? file.Read() : Resources.Text(path);

    /// <summary>All items of a list of configs, in the order of the file; null when there is no such list.</summary>
    public static IReadOnlyList<Asset>? FindConfigs(string name) => OpenConfigs(Configs + name)?.Items;

    /// <summary>From now on a template stays only if somebody else holds it.</summary>
    internal static void Loosen()
    {
        LooseTemplates.AddRange(LoadedTemplates.Where(entry => entry.Value != null).Select(entry => (entry.Key, new WeakReference<SceneObject>(entry.Value!))));
        LoadedTemplates.Clear();
    }

    internal static void HoldAgain()
    {
        foreach (var (path, loose) in LooseTemplates)
            if (loose.TryGetTarget(out var template) && Texts.ContainsKey(path))
                LoadedTemplates.TryAdd(path, template);
        LooseTemplates.Clear();
    }

    internal static bool HasTemplate(string name) => TemplatePath(name) != null;

    internal static bool HasScene(string name) => Texts.ContainsKey(Scenes + name);

    internal static SceneObject? FindTemplate(string name)
    {
        if (TemplatePath(name) is not { } path)
            return null;

        if (LooseTemplates.Count > 0)
            HoldAgain();
        if (LoadedTemplates.TryGetValue(path, out var loaded))
            return loaded;

        Read(path, root => new ObjectReader(root).ReadTemplate(path[(path.LastIndexOf('/') + 1)..], o => LoadedTemplates[path] = o));
        return LoadedTemplates.GetValueOrDefault(path);
    }

    /// <summary>The root objects of a scene file, dormant.</summary>
    internal static List<SceneObject> ReadScene(string name)
    {
        var roots = new List<SceneObject>();
        Read(Scenes + name, root => new ObjectReader(root).ReadScene(roots));
        return roots;
    }

    /// <summary>The templates that a scene file names, directly or through others. Those that others need come first.</summary>
    internal static IEnumerable<string> TemplatesOfScene(string name)
    {
        var found = new List<string>();
        CollectTemplates(Scenes + name, found, []);
        return found;
    }

    private static void CollectTemplates(string path, List<string> into, HashSet<string> seen)
    {
        if (!Texts.TryGetValue(path, out var file) || !seen.Add(path) || ContentElement.Parse(file.Read(), path, new ContentFaults()) is not { } root)
            return;

        foreach (var element in root.Xml.DescendantsAndSelf())
            foreach (var name in element.Attributes().SelectMany(attribute => attribute.Value.Split(' ')).Prepend(element.Name.LocalName))
                if (TemplatePath(name) is { } template)
                    CollectTemplates(template, into, seen);
        if (!path.StartsWith(Scenes, StringComparison.OrdinalIgnoreCase))
            into.Add(ShortName(path));
    }

    /// <summary>The component of a template, or the object itself, that a reference of this type means.</summary>
    internal static EngineObject? PartOf(SceneObject o, Type type)
    {
        if (type.IsAssignableFrom(typeof(SceneObject)))
            return o;

        return type.IsInstanceOfType(o.Main) ? o.Main : o.Get(type);
    }

    internal static void ReadThemes()
    {
        if (areThemesRead)
            return;

        areThemesRead = true;
        Theme.Clear();
        foreach (var name in Texts.Keys.Where(name => name.StartsWith(Themes, StringComparison.Ordinal)).Order(StringComparer.Ordinal).ToList())
            Read(name, Theme.Read);
    }

    private static Asset? FindAsset(Type type, string name)
    {
        foreach (var source in Enumerable.Reverse(Sources))
            if (source.Find(type, name) is { } found)
                return found;

        if (OpenConfigs(Configs + name) is { IsList: false, Items: [var only] } && type.IsInstanceOfType(only))
            return only;

        ListConfigs();
        foreach (var (path, list) in ConfigFiles.ToList())
            if (list.CanHold(type) && OpenConfigs(path)?.Items.FirstOrDefault(item => item.Name == name && type.IsInstanceOfType(item)) is { } item)
                return item;
        return null;
    }

    /// <summary>Notes which type each file of configs holds, without reading the rest of it.</summary>
    private static void ListConfigs()
    {
        if (areConfigsListed)
            return;

        areConfigsListed = true;
        foreach (var path in Texts.Keys.Where(path => path.StartsWith(Configs, StringComparison.Ordinal) && !ConfigFiles.ContainsKey(path)).ToList())
            Read(path, root => ConfigFiles[path] = new ConfigFile(root, ShortName(path)));
    }

    private static ConfigFile? OpenConfigs(string path)
    {
        if (!Texts.ContainsKey(path))
            return null;

        if (!ConfigFiles.TryGetValue(path, out var file))
            Read(path, root => ConfigFiles[path] = file = new ConfigFile(root, ShortName(path)));
        if (file is { IsOpen: false })
        {
            file.Open();
            ReportFaults();
        }
        return file;
    }

    internal static void ReadAllConfigs()
    {
        ListConfigs();
        foreach (var path in ConfigFiles.Keys.ToList())
            OpenConfigs(path);
    }

    internal static List<(string File, SceneObject Object)> ReadAllTemplates()
    {
        var all = new List<(string, SceneObject)>();
        foreach (var path in PathsIn(Templates).Concat(PathsIn(Menus)))
        {
            if (TemplatePath(ShortName(path)) != path)
                Faults.Add(path + Ending, 1, $"there is a template '{ShortName(path)}' as well");
            else if (FindTemplate(ShortName(path)) is { } template)
                all.Add((path + Ending, template));
        }
        return all;
    }

    internal static List<(string File, List<SceneObject> Roots)> ReadAllScenes() =>
        [.. PathsIn(Scenes).Select(path => (path + Ending, ReadScene(ShortName(path))))];

    private static List<string> PathsIn(string folder) => [.. Texts.Keys.Where(path => path.StartsWith(folder, StringComparison.OrdinalIgnoreCase)).Order(StringComparer.Ordinal)];

    private static void ListTexts(ContentSource source)
    {
        foreach (var path in source.TextNames)
            Texts[path] = new TextFile(source, path);
    }

    private static string? TemplatePath(string name)
    {
        var path = name.Replace('.', '/');
        return (Texts.GetValueOrDefault(Templates + path) ?? Texts.GetValueOrDefault(Menus + path))?.Path;
    }

    /// <summary>Without the folder kind.</summary>
    private static string ShortName(string path) => path[(path.IndexOf('/') + 1)..];

    private static void Read(string path, Action<ContentElement> use)
    {
        if (ContentElement.Parse(Texts[path].Read(), path + Ending, Faults) is { } root)
            use(root);
        ReportFaults();
    }

    /// <summary>The faults go to somebody who asked for them, not to the log.</summary>
    internal static bool IsQuiet { get; set; }

    private static void ReportFaults()
    {
        if (IsQuiet)
            return;

        foreach (var fault in Faults.All.Skip(reportedFaults).OrderBy(fault => fault.File, StringComparer.Ordinal).ThenBy(fault => fault.Line).ToList())
            EngineLog.Write(LogType.Error, fault.ToString(), stack: "");
        reportedFaults = Faults.All.Count;
    }

    private static void Clear()
    {
        Sources.Clear();
        Texts.Clear();
        LoadedTemplates.Clear();
        LooseTemplates.Clear();
        ConfigFiles.Clear();
        Theme.Clear();
        (Faults, reportedFaults, IsQuiet) = (new ContentFaults(), 0, false);
        foreach (var source in AtStart)
            Add(source);
    }
}
