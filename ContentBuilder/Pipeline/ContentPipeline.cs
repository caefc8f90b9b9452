using System.Collections.Concurrent;
using System.Diagnostics;
using Engine;

namespace ContentBuilder;

/// <summary>Finds the sources, builds those that have changed, and packs the bundles that hold them.</summary>
public sealed class ContentPipeline(string contentFolder, string buildFolder, IReadOnlyList<SourceBuilder> builders)
{
    private readonly string outputFolder = OutputOf(buildFolder);
    private readonly string stateFile = Path.Combine(buildFolder, "state.json");
    private readonly BuildCache cache = new(Path.Combine(buildFolder, "cache"));
    private readonly ContentFaults faults = new();

    private readonly ConcurrentBag<(string Path, TimeSpan Time)> times = [];
    private int done;
    private int total;
    private Action<BuildProgress>? progress;

    /// <summary>Where the bundles lie with their index.</summary>
    public static string OutputOf(string buildFolder) => Path.Combine(buildFolder, "content");

    /// <param name="onlyFirst">Leaves out what is not needed for a new player's first fight.</param>
    public BuildReport Run(Action<BuildProgress>? onProgress = null, bool onlyFirst = false)
    {
        var time = Stopwatch.StartNew();
        progress = onProgress;

        var sources = KeyedSource.FindAll(contentFolder, builders);
        var bundles = Distribute(sources);
        var key = PlannedBundle.KeyOf(bundles);
        var last = BuildState.Read(stateFile);
        var (built, packed) = IsUpToDate(bundles, key, last) ? (0, 0)
            : onlyFirst ? UpdateFirst(bundles, last)
            : Update(sources, bundles, key, last);
        return new BuildReport(outputFolder, sources.Count, built, packed, time.Elapsed, [.. times.OrderByDescending(source => source.Time)], faults);
    }

    /// <summary>Gives every source to the bundle whose folders fit it best.</summary>
    private List<PlannedBundle> Distribute(List<KeyedSource> sources)
    {
        var plans = BundlePlan.Read(contentFolder, faults);
        var members = plans.ToDictionary(plan => plan, _ => new List<KeyedSource>());
        foreach (var source in sources)
        {
            Put(source, source.Path);
            if (source.Builder.Elsewhere is { } elsewhere)
                Put(source with { IsElsewhere = true }, elsewhere.Folder + source.Path[source.Builder.Folder.Length..]);
        }
        return plans.ConvertAll(plan => new PlannedBundle(plan, members[plan]));

        void Put(KeyedSource source, string path)
        {
            if (plans.MaxBy(plan => plan.Fit(path)) is { } best && best.Fit(path) >= 0)
                members[best].Add(source);
            else
                faults.Add(source.Path, 1, $"no bundle of {BundlePlan.FileName} takes {path}");
        }
    }

    private bool IsUpToDate(List<PlannedBundle> bundles, string key, BuildState last) =>
        last.Key == key && !faults.Any && File.Exists(Path.Combine(outputFolder, BundleIndex.FileName)) && bundles.TrueForAll(bundle => IsWhole(bundle, last));

    private bool IsWhole(PlannedBundle bundle, BuildState last) =>
        last.Bundles.TryGetValue(bundle.Name, out var packed) && new FileInfo(FileOf(bundle)) is { Exists: true } file && file.Length == packed.Size;

    private bool IsOutdated(PlannedBundle bundle, BuildState last) => !IsWhole(bundle, last) || last.Bundles[bundle.Name].Key != bundle.Key;

    private (int Built, int Packed) Update(List<KeyedSource> sources, List<PlannedBundle> bundles, string key, BuildState last)
    {
        var missing = sources.Where(source => cache.Find(source.Key) == null).ToList();
        var outdated = bundles.Where(bundle => IsOutdated(bundle, last)).ToList();
        total = missing.Sum(source => source.Builder.Effort) + outdated.Count;
        var (index, packed) = Write(missing, bundles, outdated, last, isComplete: true);
        DeleteAllBut(index);
        // After a fault the next build must look again.
        new BuildState(faults.Any ? "" : key, bundles.ToDictionary(bundle => bundle.Name, bundle => packed[bundle.Name])).Write(stateFile);
        cache.DropUnused(sources.Select(source => source.Key).ToHashSet());
        return (times.Count, outdated.Count);
    }

    /// <summary>Begins with what the player sees while he waits for the rest.</summary>
    private (int Built, int Packed) UpdateFirst(List<PlannedBundle> bundles, BuildState last)
    {
        var first = bundles.FindAll(bundle => bundle.Plan.IsFirst);
        total = first.Sum(bundle => MissingFor([bundle]).Sum(source => source.Builder.Effort) + 1);
        var title = first.FindAll(bundle => bundle.Name == Resources.BundleName);
        var state = Keep(Write(MissingFor(title), title, title.Where(bundle => IsOutdated(bundle, last)), last, isComplete: false).Packed);
        state = Keep(Write(MissingFor(first), first, first.Where(bundle => IsOutdated(bundle, state)), state, isComplete: false).Packed);
        return (times.Count, state.Bundles.Count);

        List<KeyedSource> MissingFor(List<PlannedBundle> wanted) =>
            [.. wanted.SelectMany(bundle => bundle.Sources).Where(source => cache.Find(source.Key) == null).DistinctBy(source => source.Key)];

        // Without a key the next build goes on with the rest.
        BuildState Keep(IReadOnlyDictionary<string, PackedBundle> packed)
        {
            var kept = new BuildState("", packed.ToDictionary());
            kept.Write(stateFile);
            return kept;
        }
    }

    /// <summary>Builds sources, packs the bundles that are out of date, and lists all that are given.</summary>
    private (BundleIndex Index, IReadOnlyDictionary<string, PackedBundle> Packed) Write(
        List<KeyedSource> missing, List<PlannedBundle> bundles, IEnumerable<PlannedBundle> outdated, BuildState last, bool isComplete)
    {
        Directory.CreateDirectory(outputFolder);
        Parallel.ForEach(Partitioner.Create(InGoodOrder(missing), EnumerablePartitionerOptions.NoBuffering), Build);

        var built = FindBuilt(bundles.SelectMany(bundle => bundle.Sources));
        var packed = new ConcurrentDictionary<string, PackedBundle>(last.Bundles);
        Parallel.ForEach(outdated, bundle => packed[bundle.Name] = Pack(bundle, built));
        var index = new BundleIndexer(bundles, built).Index(packed, isComplete);
        index.Write(outputFolder);
        return (index, packed);
    }

    private Dictionary<Hash128, BuiltSource> FindBuilt(IEnumerable<KeyedSource> sources)
    {
        var built = new Dictionary<Hash128, BuiltSource>();
        foreach (var source in sources)
            if (cache.Find(source.Key) is { } found)
                built[source.Key] = found;
        return built;
    }

    /// <summary>Half of the cores begin with the sources that take longest, the others with the quick ones, so that something is finished all the time.</summary>
    private static IEnumerable<KeyedSource> InGoodOrder(List<KeyedSource> sources)
    {
        var longestFirst = sources.OrderByDescending(source => source.Builder.Effort).ToList();
        return longestFirst.Select((_, i) => i % 2 == 0 ? longestFirst[i / 2] : longestFirst[^(i / 2 + 1)]);
    }

    private void Build(KeyedSource source)
    {
        var start = Stopwatch.GetTimestamp();
        var found = new ContentFaults();
        var output = new AssetOutput();
        try
        {
            source.Builder.Build(new SourceFile(source.Name, Path.Combine(contentFolder, source.Path), contentFolder, found), output);
        }
        catch (Exception fault)
        {
            found.Add(source.Path, 1, $"{source.Builder.GetType().Name} failed: {fault}");
        }

        // What has faults is built again next time, so that they are told again.
        if (!found.Any)
            cache.Write(source.Key, output.Assets, Mentions.In(output.Assets));
        foreach (var fault in found.All)
            faults.Add(fault.File, fault.Line, fault.Text);
        times.Add((source.Path, Stopwatch.GetElapsedTime(start)));
        Advance(source.Path, source.Builder.Effort);
    }

    private PackedBundle Pack(PlannedBundle bundle, Dictionary<Hash128, BuiltSource> built)
    {
        var sources = bundle.Sources.Where(source => built.ContainsKey(source.Key)).ToList();
        var output = new AssetOutput();
        foreach (var made in sources.GroupBy(source => source.Builder))
            made.Key.Join(bundle.Name, [.. made.SelectMany(source => cache.ReadAssets(source.Key).Where(asset => source.Gives(asset.Kind)))], output);
        foreach (var twice in output.Assets.GroupBy(asset => (asset.Kind, asset.Name)).Where(same => same.Count() > 1))
            faults.Add(BundlePlan.FileName, 1, $"{bundle.Name} holds {twice.Count()} assets of the kind {twice.Key.Kind} with the name '{twice.Key.Name}'");

        var file = FileOf(bundle);
        BuildCache.WriteWhole(file, into => BundleFile.Write(into, [.. output.Assets.Select(asset => (asset.Kind, asset.Name, asset.Bytes))]));
        var bytes = File.ReadAllBytes(file);
        Advance(bundle.Name);
        var key = sources.Count == bundle.Sources.Count ? bundle.Key : "";
        return new PackedBundle(key, BundleFile.ChecksumOf(new MemoryStream(bytes)), Hash128.Of(bytes).ToString(), bytes.Length);
    }

    private string FileOf(PlannedBundle bundle) => Path.Combine(outputFolder, bundle.Name + BundleRecord.Ending);

    /// <summary>The folder goes to players as it is, so what former builds have left must not stay.</summary>
    private void DeleteAllBut(BundleIndex index)
    {
        var expected = index.Bundles.Select(bundle => bundle.FileName).Append(BundleIndex.FileName).ToHashSet();
        foreach (var file in new DirectoryInfo(outputFolder).EnumerateFiles().Where(file => !expected.Contains(file.Name)))
            file.Delete();
    }

    private void Advance(string finished, int effort = 1) => progress?.Invoke(new BuildProgress(Interlocked.Add(ref done, effort), total, finished));
}
