using Engine;

namespace ContentBuilder;

/// <summary>
/// Turns the sources of one folder into assets. Builders run side by side on all cores and must not keep state between
/// two sources. The same sources give the same bytes.
/// </summary>
public abstract class SourceBuilder
{
    /// <summary>The folder below Content.</summary>
    public abstract string Folder { get; }

    public virtual string Pattern => "*.xml";

    /// <summary>Raise it whenever the same sources give other assets than before.</summary>
    public virtual int Version => 1;

    /// <summary>Files that every source of this kind reads as well, such as a palette. When one changes, all are built anew.</summary>
    public virtual IEnumerable<string> SharedFiles(string contentFolder) => [];

    public abstract void Build(SourceFile source, AssetOutput output);
}

/// <summary>One source; its name is the path below the folder without ending, such as <c>Heroes/Yeti</c>.</summary>
public sealed record SourceFile(string Name, string Path, string ContentFolder, ContentFaults Faults)
{
    public string ReadText() => File.ReadAllText(Path);

    /// <summary>The root element; null when the file is no XML, which is among the faults then.</summary>
    public ContentElement? ReadXml() => ContentElement.Parse(ReadText(), System.IO.Path.GetRelativePath(ContentFolder, Path).Replace('\\', '/'), Faults);
}

/// <summary>Takes what a builder makes.</summary>
public sealed class AssetOutput
{
    private readonly List<(string Kind, string Name, byte[] Bytes)> assets = [];

    public IReadOnlyList<(string Kind, string Name, byte[] Bytes)> Assets => assets;

    /// <summary>Adds an asset under the name of an <see cref="AssetKind"/>.</summary>
    public void Add(string kind, string name, Action<BinaryWriter> write)
    {
        using var bytes = new MemoryStream();
        using (var writer = new BinaryWriter(bytes))
            write(writer);
        assets.Add((kind, name, bytes.ToArray()));
    }
}
