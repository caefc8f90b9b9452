using System.Reflection;
using System.Runtime.ExceptionServices;
using Engine;

namespace ContentBuilder;

/// <param name="Current">What was finished last.</param>
public readonly record struct BuildProgress(int Done, int Total, string Current)
{
    public float Share => Total == 0 ? 1 : (float)Done / Total;
}

/// <param name="Folder">Holds the bundles and their index.</param>
/// <param name="Built">Sources that were built anew.</param>
/// <param name="Packed">Bundles that were written anew.</param>
/// <param name="Slowest">How long each of the built sources took, the longest first.</param>
public sealed record BuildReport(string Folder, int Sources, int Built, int Packed, TimeSpan Time, IReadOnlyList<(string Path, TimeSpan Time)> Slowest, ContentFaults Faults);

/// <summary>Brings the repository's content up to date. The game, tests and benchmarks call it before they read any.</summary>
public static class ContentBuild
{
    private static readonly TimeSpan BetweenTries = TimeSpan.FromMilliseconds(50);

    private static BuildReport? opened;

    /// <summary>The folder Content of the repository that this program was built from; null for an installed game, which brings its bundles along.</summary>
    public static string? ContentFolder { get; } = IsInstalled ? null : FindAbove(AppContext.BaseDirectory) ?? FindAbove(Environment.CurrentDirectory);

    /// <summary>All bundles have been built once, perhaps from older sources.</summary>
    public static bool IsComplete => File.Exists(Path.Combine(Folders.Bundles, BundleIndex.FileName)) && BundleIndex.Read(Folders.Bundles).IsComplete;

    private static string BuildFolder => Path.Combine(Path.GetDirectoryName(FindContent())!, ".build");

    private static bool IsInstalled => File.Exists(Path.Combine(AppContext.BaseDirectory, "Bundles", BundleIndex.FileName));

    /// <summary>
    /// Builds what has changed and lets the engine find its bundles there. Several processes may call it at once: one
    /// builds, the others wait for it.
    /// </summary>
    /// <param name="progress">Called on worker threads.</param>
    /// <param name="firstFightIsEnough">Until all has been built once, the rest is left for later, or for another process.</param>
    public static BuildReport Ensure(Action<BuildProgress>? progress = null, bool firstFightIsEnough = false)
    {
        Locate();     // after a failure too: what was built before is better than nothing
        return BuildInto(BuildFolder, progress, firstFightIsEnough && !IsComplete);
    }

    /// <summary>Lets the engine find the bundles, whoever builds them.</summary>
    public static void Locate() => Folders.Bundles = ContentPipeline.OutputOf(BuildFolder);

    /// <summary>
    /// The same, and opens bundles at once: all, or those of these names. For tests and benchmarks, once the engine runs; the
    /// game opens its bundles behind the loading screen.
    /// </summary>
    public static BuildReport Open(params string[] names)
    {
        Locate();
        // Hundreds of tests ask for it, and looking through all sources takes a while.
        var report = opened ??= Ensure();
        Resources.Open();
        foreach (var bundle in BundleIndex.Read(report.Folder).Bundles)
            if (bundle.Name != Resources.BundleName && (names.Length == 0 || names.Contains(bundle.Name)))
                Bundle.OpenNow(Path.Combine(report.Folder, bundle.FileName), checksum: null);
        return report;
    }

    /// <summary>Builds into another folder than the repository's own, with a cache of its own.</summary>
    public static BuildReport BuildInto(string folder, Action<BuildProgress>? progress = null, bool onlyFirst = false)
    {
        Directory.CreateDirectory(folder);
        using var ours = Lock(Path.Combine(folder, "lock"), isEnough: () => onlyFirst && HasFirst(ContentPipeline.OutputOf(folder)));
        if (ours == null)
            return new BuildReport(ContentPipeline.OutputOf(folder), Sources: 0, Built: 0, Packed: 0, TimeSpan.Zero, [], new ContentFaults());

        try
        {
            return new ContentPipeline(FindContent(), folder, AllBuilders()).Run(progress, onlyFirst);
        }
        catch (AggregateException faults)
        {
            // All threads meet the same one, such as a full disk.
            ExceptionDispatchInfo.Throw(faults.Flatten().InnerExceptions[0]);
            throw;
        }
    }

    private static string FindContent() => ContentFolder ?? throw new DirectoryNotFoundException($"No folder above {AppContext.BaseDirectory} has Content/{BundlePlan.FileName}");

    private static SourceBuilder[] AllBuilders() => [..
        from type in Assembly.GetExecutingAssembly().GetTypes()
        where type.IsSubclassOf(typeof(SourceBuilder)) && !type.IsAbstract
        orderby type.Name
        select (SourceBuilder)Activator.CreateInstance(type)!];

    private static string? FindAbove(string start)
    {
        for (var folder = new DirectoryInfo(start); folder != null; folder = folder.Parent)
            if (Path.Combine(folder.FullName, "Content") is var content && File.Exists(Path.Combine(content, BundlePlan.FileName)))
                return content;
        return null;
    }

    /// <summary>Whether new players can begin their first fight.</summary>
    private static bool HasFirst(string output)
    {
        if (!File.Exists(Path.Combine(output, BundleIndex.FileName)))
            return false;

        var names = BundleIndex.Read(output).Bundles.Select(bundle => bundle.Name).ToHashSet();
        return BundlePlan.Read(FindContent(), new ContentFaults()).TrueForAll(plan => !plan.IsFirst || names.Contains(plan.Name));
    }

    /// <summary>Waits for other processes.</summary>
    /// <returns>Null as soon as what they have built is enough.</returns>
    private static FileStream? Lock(string path, Func<bool> isEnough)
    {
        while (true)
        {
            try
            {
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (File.Exists(path))
            {
                if (isEnough())
                    return null;
                Thread.Sleep(BetweenTries);
            }
        }
    }
}
