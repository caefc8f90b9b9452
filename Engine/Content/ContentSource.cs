namespace Engine;

/// <summary>Where content comes from: a folder while developing and in tests, bundles in the game.</summary>
public abstract class ContentSource
{
    /// <summary>The texts it has, by folder kind and name without ending, such as <c>Menus/Shop</c>.</summary>
    public abstract IEnumerable<string> TextNames { get; }

    /// <summary>One of <see cref="TextNames"/>.</summary>
    public abstract string ReadText(string name);

    /// <summary>Pictures, sounds, models and other assets that are no texts; null when it has none of that type and name.</summary>
    public virtual Asset? Find(Type type, string name) => null;
}

/// <summary>Reads text files straight from a folder that is laid out like Content.</summary>
public sealed class ContentFolder(string folder) : ContentSource
{
    private static readonly string[] Endings = [".xml", ".txt"];

    public override IEnumerable<string> TextNames =>
        from path in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
        where Endings.Contains(Path.GetExtension(path))
        let name = Path.GetRelativePath(folder, path).Replace('\\', '/')
        orderby name
        select Path.ChangeExtension(name, null);

    public override string ReadText(string name) =>
        File.ReadAllText(Endings.Select(ending => Path.Combine(folder, name + ending)).First(File.Exists));
}
