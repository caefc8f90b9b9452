namespace Engine;

/// <summary>
/// Knows how assets of one type lie in a bundle. The content builder writes them with the writer that stands beside the
/// reader, so that both change together. Kinds of the engine are found by themselves; others are registered.
/// </summary>
/// <param name="name">The word that stands in the bundle, such as "Sprite".</param>
public abstract class AssetKind(string name, Type assetType)
{
    private static readonly Dictionary<string, AssetKind> ByName = typeof(AssetKind).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(AssetKind)) && !type.IsAbstract)
        .Select(type => (AssetKind)Activator.CreateInstance(type)!)
        .ToDictionary(kind => kind.Name);

    public string Name { get; } = name;

    /// <summary>The type of its assets, or one that all of them derive from.</summary>
    public Type AssetType { get; } = assetType;

    /// <summary>
    /// More than 0 for assets that are made from this many of their first bytes alone. They get a task with the result of
    /// <see cref="Prepare"/> instead of the result itself, so that nobody waits for it.
    /// </summary>
    public virtual int HeadLength => 0;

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
public sealed class AssetReader(string name, Stream bytes, Func<Type, string, object?> find, Func<byte[]> readAgain) : BinaryReader(bytes)
{
    /// <summary>All bytes of the asset, at any later time as long as the bundle is open, for what is only needed now and then.</summary>
    public Func<byte[]> ReadAgain { get; } = readAgain;

    public string Name { get; } = name;

    /// <summary>Another asset that this one uses, from the same bundle or one that it depends on. Not for <see cref="AssetKind.Prepare"/>.</summary>
    public T Part<T>(string partName) where T : class =>
        find(typeof(T), partName) as T ?? throw new InvalidDataException($"{Name} needs {typeof(T).Name} '{partName}', which no open bundle has");
}
