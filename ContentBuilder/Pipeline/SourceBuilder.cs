using System.Text;
using Engine;

namespace ContentBuilder;

/// <summary>
/// Turns the sources of one folder into assets. Builders run side by side on all cores and must not keep state between
/// two sources. The same sources give the same bytes.
/// </summary>
internal abstract class SourceBuilder
{
    /// <summary>The folder below Content.</summary>
    public abstract string Folder { get; }

    public virtual string Pattern => "*.xml";

    /// <summary>All folders of this program whose code makes the assets. When it changes, they are built anew.</summary>
    public abstract string[] Code { get; }

    /// <summary>Raise it when the engine writes the same assets in another way.</summary>
    public virtual int Version => 1;

    /// <summary>Sources that take long begin first, so that no core waits for a last one.</summary>
    public virtual int Effort => 1;

    /// <summary>Files that every source of this kind reads as well, such as a palette. When one changes, all are built anew. They are no sources themselves.</summary>
    public virtual IEnumerable<string> SharedFiles(string contentFolder) => [];

    /// <summary>
    /// Assets of one kind that lie with those of another folder below Content, such as the portraits of figures with the
    /// sprites. All others go into the bundle that takes their source.
    /// </summary>
    public virtual (string Kind, string Folder)? Elsewhere => null;

    public abstract void Build(SourceFile source, AssetOutput output);

    /// <summary>
    /// Joins what this builder has made from all sources of one bundle, such as pictures into atlases. Without an
    /// override everything goes into the bundle as it is. The order of <paramref name="made"/> is always the same.
    /// </summary>
    public virtual void Join(string bundle, IReadOnlyList<BuiltAsset> made, AssetOutput output)
    {
        foreach (var asset in made)
            output.Add(asset);
    }
}

/// <summary>One source; its name is the path below the folder without ending, such as <c>Heroes/Yeti</c>.</summary>
internal sealed record SourceFile(string Name, string Path, string ContentFolder, ContentFaults Faults)
{
    public string ReadText() => File.ReadAllText(Path);

    /// <summary>The root element; null when the file is no XML, which is among the faults then.</summary>
    public ContentElement? ReadXml() => ContentElement.Parse(ReadText(), System.IO.Path.GetRelativePath(ContentFolder, Path).Replace('\\', '/'), Faults);
}

/// <summary>An asset as it lies in a bundle, under the name of its <see cref="AssetKind"/>.</summary>
internal sealed record BuiltAsset(string Kind, string Name, byte[] Bytes);

/// <summary>Takes what a builder makes.</summary>
internal sealed class AssetOutput
{
    private readonly List<BuiltAsset> assets = [];

    public IReadOnlyList<BuiltAsset> Assets => assets;

    public void Add(BuiltAsset asset) => assets.Add(asset);

    /// <summary>Adds an asset under the name of an <see cref="AssetKind"/>.</summary>
    public void Add(string kind, string name, Action<BinaryWriter> write)
    {
        using var bytes = new MemoryStream();
        using (var writer = new BinaryWriter(bytes, Encoding.UTF8, leaveOpen: true))
            write(writer);
        // Behind one large piece the stream is just full. Then it need not be copied.
        assets.Add(new BuiltAsset(kind, name, bytes.Length == bytes.Capacity ? bytes.GetBuffer() : bytes.ToArray()));
    }
}
