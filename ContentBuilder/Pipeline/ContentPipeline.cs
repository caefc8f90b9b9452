using System.Collections.Concurrent;
using System.Diagnostics;
using Engine;

namespace ContentBuilder;

/// <summary>Finds the sources, builds those that have changed, and packs the bundles that hold them.</summary>
internal sealed class ContentPipeline(string contentFolder, string buildFolder, IReadOnlyList<SourceBuilder> builders)
{
    private readonly string outputFolder = OutputOf(buildFolder);
    private readonly string stateFile = Path.Combine(buildFolder, "state.json");
    private readonly BuildCache cache = new(Path.Combine(buildFolder, "cache"));
    private readonly ContentFaults faults = new();

    /// <summary>By their keys. Sources with faults are missing.</summary>
    private readonly ConcurrentDictionary<Hash128, BuiltSource> built = [];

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
        var packed = IsUpToDate(bundles, key, last) ? 0
            : onlyFirst ? Update(bundles.FindAll(bundle => bundle.Plan.IsFirst), "", last, isComplete: false)
            : Update(bundles, key, last, isComplete: true);
        return new BuildReport(outputFolder, sources.Count, times.Count, packed, time.Elapsed, [.. times.OrderByDescending(source => source.Time)], faults);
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
        last.Key == key && !faults.Any && File.Exists(Path.Combine(outputFolder, BundleIndex.FileName)) && BundleIndex.Read(outputFolder).IsComplete && bundles.TrueForAll(bundle => IsWhole(bundle, last));

    private bool IsWhole(PlannedBundle bundle, BuildState last) =>
        last.Bundles.TryGetValue(bundle.Name, out var packed) && new FileInfo(FileOf(bundle)) is { Exists: true } file && file.Length == packed.Size;

    private bool IsOutdated(PlannedBundle bundle, BuildState last) => !IsWhole(bundle, last) || last.Bundles[bundle.Name].Key != bundle.Key;

    /// <summary>Builds what is missing and packs each bundle that is out of date as soon as all of its sources are there.</summary>
    /// <param name="key">Empty when the next build shall go on with the rest.</param>
    /// <returns>How many bundles were packed.</returns>
    private int Update(List<PlannedBundle> bundles, string key, BuildState last, bool isComplete)
    {
        Directory.CreateDirectory(outputFolder);
        var missing = FindMissing(bundles);
        var outdated = bundles.FindAll(bundle => IsOutdated(bundle, last));
        total = missing.Sum(source => source.Builder.Effort) + outdated.Count;
        // Who builds only to make sure does not set back what the player sees.
        if (total > 0)
            BundleProgress.WritePercent(outputFolder, 0);

        var packed = new ConcurrentDictionary<string, PackedBundle>(last.Bundles);
        var missingKeys = missing.Select(source => source.Key).ToHashSet();
        var countMissing = outdated.Select(bundle => bundle.Sources.Count(source => missingKeys.Contains(source.Key))).ToArray();
        var waiting = outdated.SelectMany((bundle, i) => bundle.Sources.Select(source => (source.Key, Bundle: i))).ToLookup(source => source.Key, source => source.Bundle);
        Parallel.ForEach(outdated.Where((_, i) => countMissing[i] == 0), PackNow);
        // Threads of the pool work on the parts of sources. If they also took whole ones, a small part could wait for another large source.
        var queue = new ConcurrentQueue<KeyedSource>(InGoodOrder(missing, bundles));
        Task.WaitAll([.. Enumerable.Range(0, Environment.ProcessorCount).Select(_ =>
            Task.Factory.StartNew(BuildNext, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default))]);

        var index = new BundleIndexer(bundles, built).Index(packed, isComplete);
        index.Write(outputFolder);
        if (isComplete)
            DeleteAllBut(index);
        // After a fault the next build must look again.
        new BuildState(faults.Any ? "" : key, bundles.ToDictionary(bundle => bundle.Name, bundle => packed[bundle.Name])).Write(stateFile);
        if (isComplete)
            cache.DropUnused(built.Keys.ToHashSet());
        return outdated.Count;

        void BuildNext()
        {
            while (queue.TryDequeue(out var source))
            {
                Build(source);
                foreach (var bundle in waiting[source.Key])
                    if (Interlocked.Decrement(ref countMissing[bundle]) == 0)
                        PackNow(outdated[bundle]);
            }
        }

        void PackNow(PlannedBundle bundle)
        {
            packed[bundle.Name] = Pack(bundle);
            // The player sees it while he waits for the others.
            if (!isComplete && bundle.Name == Resources.BundleName)
                new BundleIndexer([bundle], built).Index(packed, isComplete: false).Write(outputFolder);
        }
    }

    /// <summary>Sources in the order of the plan that are to be built; the others are known from then on.</summary>
    private List<KeyedSource> FindMissing(List<PlannedBundle> bundles)
    {
        var missing = new List<KeyedSource>();
        foreach (var source in bundles.SelectMany(bundle => bundle.Sources).DistinctBy(source => source.Key))
            if (cache.Find(source.Key) is { } found)
                built[source.Key] = found;
            else
                missing.Add(source);
        return missing;
    }

    /// <summary>
    /// First what the player sees while he waits, and last what goes into bundles on demand: each holds a single figure and is
    /// packed at once, while the large bundles keep one core busy for seconds when nothing else is left to do.
    /// </summary>
    private static IEnumerable<KeyedSource> InGoodOrder(List<KeyedSource> missing, List<PlannedBundle> bundles)
    {
        var title = KeysOf(bundles.Where(bundle => bundle.Name == Resources.BundleName));
        var large = KeysOf(bundles.Where(bundle => !bundle.Plan.OnDemand));
        return missing
            .OrderByDescending(source => title.Contains(source.Key))
            .ThenByDescending(source => large.Contains(source.Key))
            .ThenByDescending(source => source.Builder.Effort);

        static HashSet<Hash128> KeysOf(IEnumerable<PlannedBundle> bundles) => [.. bundles.SelectMany(bundle => bundle.Sources).Select(source => source.Key)];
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
        {
            var mentions = Mentions.In(output.Assets);
            cache.Write(source.Key, output.Assets, mentions);
            built[source.Key] = new BuiltSource([.. output.Assets.Select(asset => (asset.Kind, asset.Name, asset.Bytes.Length))], mentions);
        }
        foreach (var fault in found.All)
            faults.Add(fault.File, fault.Line, fault.Text);
        times.Add((source.Path, Stopwatch.GetElapsedTime(start)));
        Advance(source.Path, source.Builder.Effort);
    }

    private PackedBundle Pack(PlannedBundle bundle)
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
        {
            try
            {
                file.Delete();
            }
            catch (UnauthorizedAccessException) when (OperatingSystem.IsWindows())
            {
                // A bundle that was replaced while a game had it open. It is as good as gone, but still has a name.
            }
        }
    }

    private void Advance(string finished, int effort = 1)
    {
        var now = new BuildProgress(Interlocked.Add(ref done, effort), total, finished);
        BundleProgress.WritePercent(outputFolder, (int)(100 * now.Share));
        progress?.Invoke(now);
    }
}
