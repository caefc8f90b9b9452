namespace Engine;

/// <summary>
/// Knows how assets of one type lie in a bundle. The content builder writes them with the writer that stands beside the
/// reader, so that both change together.
/// </summary>
public abstract class AssetKind(string name, Type assetType)
{
    private static readonly Dictionary<string, AssetKind> ByName = [];

    /// <summary>The word that stands in the bundle, such as "Sprite".</summary>
    public string Name { get; } = name;

    public Type AssetType { get; } = assetType;

    public static void Register(AssetKind kind)
    {
        lock (ByName)
            ByName[kind.Name] = kind;
    }

    public static AssetKind? Find(string name)
    {
        lock (ByName)
            return ByName.GetValueOrDefault(name);
    }

    /// <summary>Makes the asset from its bytes. It runs on the main thread; heavy work on pixels belongs into <see cref="Prepare"/>.</summary>
    public abstract Asset Read(AssetReader reader, object? prepared);

    /// <summary>Runs on a worker thread before <see cref="Read"/>, from its own reader of the same bytes, and may do without the graphics card only.</summary>
    public virtual object? Prepare(AssetReader reader) => null;
}

/// <summary>The bytes of one asset, with the means to find other assets by name.</summary>
public sealed class AssetReader(string name, Stream bytes, Func<Type, string, Asset?> find) : BinaryReader(bytes)
{
    public string Name { get; } = name;

    /// <summary>Another asset that this one uses, from the same bundle or one that it depends on.</summary>
    public T Part<T>(string partName) where T : Asset =>
        find(typeof(T), partName) as T ?? throw new InvalidDataException($"{Name} needs {typeof(T).Name} '{partName}', which no open bundle has");
}
