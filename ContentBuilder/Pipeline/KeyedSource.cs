/*
 * Finds the source files of each builder and gives each one a key, under which its built assets
 * are later sought in the cache. The private FindAll hashes once what all files of a builder have
 * in common (its code, version and shared files) and mixes that into the key of each file, beside
 * its path and bytes. A copy with IsElsewhere set keeps the key of its source, and Gives divides
 * the assets between the two.
 */
using System.Text;
using Engine;

namespace ContentBuilder;

/// <param name="Path">Below Content, with slashes.</param>
/// <param name="Key">Changes with everything that the built assets depend on.</param>
/// <param name="IsElsewhere">Stands for those assets that lie with another folder.</param>
internal sealed record KeyedSource(SourceBuilder Builder, string Path, Hash128 Key, bool IsElsewhere = false)
{
    /// <summary>The path below the builder's folder, without ending.</summary>
    public string Name => System.IO.Path.ChangeExtension(Path, null)[(Builder.Folder.Length + 1)..];

    public static List<KeyedSource> FindAll(string contentFolder, IReadOnlyList<SourceBuilder> builders) =>
        [.. builders.SelectMany(builder => FindAll(contentFolder, builder))];

    /// <summary>
    /// Compares from left to right, as (kind == elsewhere.Kind) == IsElsewhere: the copy takes only
    /// that one kind and the plain record takes all others, so no asset goes to both.
    /// </summary>
    public bool Gives(string kind) => Builder.Elsewhere is not { } elsewhere || kind == elsewhere.Kind == IsElsewhere;

    private static List<KeyedSource> FindAll(string contentFolder, SourceBuilder builder)
    {
        var folder = System.IO.Path.Combine(contentFolder, builder.Folder);
        if (!Directory.Exists(folder))
            return [];

        var shared = builder.SharedFiles(contentFolder).Select(System.IO.Path.GetFullPath).Order(StringComparer.Ordinal).ToList();
        var common = Hash128.Of([HashOf($"{builder.GetType().Name} {builder.Version} {OwnCode.ChecksumOf(builder.Code)}"), .. shared.Select(HashOfFile)]);
        // AsOrdered keeps the sorted order while files are hashed in parallel. PlannedBundle
        // hashes the keys of its sources in sequence, so another order would give another bundle
        // key.
        return [..
            from file in Directory.EnumerateFiles(folder, builder.Pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal).AsParallel().AsOrdered()
            where !shared.Contains(System.IO.Path.GetFullPath(file))
            let path = System.IO.Path.GetRelativePath(contentFolder, file).Replace('\\', '/')
            select new KeyedSource(builder, path, Hash128.Of([common, HashOf(path), HashOfFile(file)]))];
    }

    private static Hash128 HashOf(string text) => Hash128.Of(Encoding.UTF8.GetBytes(text));

    private static Hash128 HashOfFile(string file) => Hash128.Of(File.ReadAllBytes(file));
}
