namespace Engine;

/// <summary>The configs of all content files, in lists or on their own.</summary>
internal static class ConfigLibrary
{
    private const string Folder = "Configs/";

    private static readonly Dictionary<string, ConfigFile> Files = new(StringComparer.OrdinalIgnoreCase);
    private static bool isComplete;

    public static IReadOnlyList<Asset>? FindList(string name) => Open(Folder + name)?.Items;

    /// <summary>A config with a file of its own, or the item of that name in a list of its type.</summary>
    public static Asset? Find(Type type, string name)
    {
        if (Open(Folder + name) is { IsList: false, Items: [var only] } && type.IsInstanceOfType(only))
            return only;

        ListAll();
        foreach (var (path, file) in Files.ToList())
            if (file.CanHold(type) && Open(path)?.Items.FirstOrDefault(item => item.Name == name && type.IsInstanceOfType(item)) is { } item)
                return item;
        return null;
    }

    public static void OpenAll()
    {
        ListAll();
        foreach (var path in Files.Keys.ToList())
            Open(path);
    }

    public static void Forget(IEnumerable<string> paths)
    {
        foreach (var path in paths)
            Files.Remove(path);
    }

    /// <summary>There may be new files.</summary>
    public static void LookAgain() => isComplete = false;

    public static void Clear()
    {
        Files.Clear();
        isComplete = false;
    }

    /// <summary>Notes which type each file holds, without making what is in it.</summary>
    private static void ListAll()
    {
        if (isComplete)
            return;

        isComplete = true;
        foreach (var path in Content.PathsIn(Folder))
            if (!Files.ContainsKey(path))
                Note(path);
    }

    private static ConfigFile? Open(string path)
    {
        if (Content.PathOf(path) == null)
            return null;

        if (!Files.TryGetValue(path, out var file))
            file = Note(path);
        if (file is { IsOpen: false })
        {
            file.Open();
            Content.ReportFaults();
        }
        return file;
    }

    private static ConfigFile? Note(string path)
    {
        Content.Read(path, root => Files[path] = new ConfigFile(root, Content.ShortName(path)));
        return Files.GetValueOrDefault(path);
    }
}
