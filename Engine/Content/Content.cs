using VornEngine;

namespace Engine;

/// <summary>
/// Everything that content files and bundles hold, by name. A name is the path below Content without folder kind and
/// ending, in any letter case. Texts are read when they are first asked for; their faults go to the log. Main thread only.
/// </summary>
public static class Content
{
    private const string Themes = "Themes/";
    private const string Ending = ".xml";

    private static readonly List<ContentSource> Sources = [];

    /// <summary>Each text by its whole path. Later sources hide earlier ones.</summary>
    private static readonly Dictionary<string, TextFile> Texts = new(StringComparer.OrdinalIgnoreCase);

    private static bool areThemesRead;
    private static int reportedFaults;

    static Content() => StaticState.OnRestart(Clear);

    /// <summary>Sources that are there when the game starts, such as what is shipped outside of bundles.</summary>
    public static List<ContentSource> AtStart { get; } = [];

    /// <summary>All faults that were found since the start.</summary>
    internal static ContentFaults Faults { get; private set; } = new();

    /// <summary>The faults go to somebody who asked for them, not to the log.</summary>
    internal static bool IsQuiet { get; set; }

    public static void Add(ContentSource source)
    {
        Sources.Add(source);
        if (source.TextNames.Where(Texts.ContainsKey).ToList() is { Count: > 0 } hidden)
            Forget(hidden);
        List(source);
        ForgetOverviews();
    }

    /// <summary>Forgets the source and what was read from it. Copies and objects in use stay.</summary>
    public static void Remove(ContentSource source)
    {
        Sources.Remove(source);
        Forget(Texts.Where(text => text.Value.Source == source).Select(text => text.Key).ToList());
        Texts.Clear();
        foreach (var other in Sources)
            List(other);
        ForgetOverviews();
    }

    /// <summary>
    /// An asset, a config, a template or the main component of a template; null when there is none of that name. A template
    /// is not alive: copy it.
    /// </summary>
    public static T? Find<T>(string name) where T : class => Find(typeof(T), name) as T;

    public static object? Find(Type type, string name)
    {
        if (!typeof(Asset).IsAssignableFrom(type))
            return TemplateLibrary.Find(name) is { } template ? TemplateLibrary.PartOf(template, type) : null;

        foreach (var source in Enumerable.Reverse(Sources))
            if (source.Find(type, name) is { } found)
                return found;
        return ConfigLibrary.Find(type, name);
    }

    /// <summary>All items of a list of configs, in the order of the file; null when there is no such list.</summary>
    public static IReadOnlyList<Asset>? FindConfigs(string name) => ConfigLibrary.FindList(name);

    /// <summary>A text by its whole path, such as <c>Texts/English</c>: of a source, or shipped beside the game.</summary>
    public static string? Text(string path) => Texts.TryGetValue(path, out var text) ? text.Read() : Resources.Text(path);

    /// <summary>The path of a text as its source writes it; null when there is none.</summary>
    internal static string? PathOf(string path) => Texts.GetValueOrDefault(path)?.Path;

    internal static List<string> PathsIn(string folder) =>
        [.. Texts.Keys.Where(path => path.StartsWith(folder, StringComparison.OrdinalIgnoreCase)).Order(StringComparer.Ordinal)];

    /// <summary>All that a text of elements says, each word once: names of elements and what stands in attributes. Numbers are left out.</summary>
    internal static IReadOnlyList<string> WordsOf(string path) =>
        Texts.TryGetValue(path, out var text) ? text.Words : ContentWords.In(Resources.Text(path), path);

    /// <summary>How faults name the file.</summary>
    internal static string FileOf(string path) => path + Ending;

    /// <summary>Without the folder kind.</summary>
    internal static string ShortName(string path) => path[(path.IndexOf('/') + 1)..];

    /// <summary>Reads a text that exists. Its faults are reported once it has been used.</summary>
    internal static void Read(string path, Action<ContentElement> use)
    {
        if (ContentElement.Parse(Texts[path].Read(), FileOf(path), Faults) is { } root)
            use(root);
        ReportFaults();
    }

    internal static void ReadThemes()
    {
        if (areThemesRead)
            return;

        areThemesRead = true;
        Theme.Clear();
        foreach (var path in PathsIn(Themes))
            Read(path, Theme.Read);
    }

    internal static void ReportFaults()
    {
        if (IsQuiet)
            return;

        foreach (var fault in Faults.All.Skip(reportedFaults).OrderBy(fault => fault.File, StringComparer.Ordinal).ThenBy(fault => fault.Line).ToList())
            EngineLog.Write(LogType.Error, fault.ToString(), stack: "");
        reportedFaults = Faults.All.Count;
    }

    private static void Forget(List<string> paths)
    {
        ConfigLibrary.Forget(paths);
        // Any template may have a part or a picture from there.
        TemplateLibrary.Clear();
    }

    private static void List(ContentSource source)
    {
        foreach (var path in source.TextNames)
            Texts[path] = new TextFile(source, path);
    }

    private static void ForgetOverviews()
    {
        areThemesRead = false;
        ConfigLibrary.LookAgain();
    }

    private static void Clear()
    {
        Sources.Clear();
        Texts.Clear();
        Theme.Clear();
        TemplateLibrary.Clear();
        ConfigLibrary.Clear();
        (Faults, reportedFaults, IsQuiet) = (new ContentFaults(), 0, false);
        foreach (var source in AtStart)
            Add(source);
    }

    private sealed record TextFile(ContentSource Source, string Path)
    {
        /// <summary>Each change of place asks for those of hundreds of files.</summary>
        public string[] Words => field ??= ContentWords.In(Read(), Path);

        public string Read() => Source.ReadText(Path);
    }
}
