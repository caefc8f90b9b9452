using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text;
using Engine;
using Newtonsoft.Json;

namespace ContentBuilder;

/// <summary>Finds the sources, builds those that have changed, and packs the bundles that hold them.</summary>
public sealed class ContentPipeline(string contentFolder, string buildFolder, IReadOnlyList<SourceBuilder> builders)
{
    /// <summary>Raise it when bundles of the same assets are written in another way.</summary>
    private const int FormatVersion = 1;

    private readonly string outputFolder = OutputOf(buildFolder);
    private readonly BuildCache cache = new(Path.Combine(buildFolder, "cache"));
    private readonly ContentFaults faults = new();

    private readonly ConcurrentBag<(string Path, TimeSpan Time)> times = [];
    private int done;
    private int total;
    private Action<BuildProgress>? progress;

    /// <param name="Path">Below Content, with slashes.</param>
    /// <param name="Key">Changes with everything that the built assets depend on.</param>
    /// <param name="IsElsewhere">Stands for those assets that lie with another folder.</param>
    private sealed record Source(SourceBuilder Builder, string Path, Hash128 Key, bool IsElsewhere = false)
    {
        public bool Gives(string kind) => Builder.Elsewhere is not { } elsewhere || kind == elsewhere.Kind == IsElsewhere;
    }

    private sealed record PackedBundle(string Key, uint Checksum, string Hash, long Size);

    /// <summary>What the last build has left; with the same <see cref="Key"/> there is nothing to do.</summary>
    private sealed record BuildState(string Key, Dictionary<string, PackedBundle> Bundles);

    /// <summary>Where the bundles lie with their index.</summary>
    public static string OutputOf(string buildFolder) => Path.Combine(buildFolder, "content");

    public BuildReport Run(Action<BuildProgress>? onProgress = null)
    {
        var time = Stopwatch.StartNew();
        progress = onProgress;

        var plans = BundlePlan.Read(contentFolder, faults);
        var sources = FindSources();
        var members = Distribute(plans, sources);
        var keys = plans.ToDictionary(plan => plan.Name, plan => KeyOf(plan, members[plan]).ToString());
        var key = Hash128.Of(Encoding.UTF8.GetBytes(string.Join('\n', plans.Select(plan => $"{plan.Id} {plan.Name} {plan.Delivery} {plan.OnDemand} {string.Join(' ', plan.Folders)} {keys[plan.Name]}")))).ToString();
        var state = ReadState();

        BuildReport Report(int built, int packed) => new(outputFolder, sources.Count, built, packed, time.Elapsed, [.. times.OrderByDescending(source => source.Time)], faults);
        if (state.Key == key && !faults.Any && File.Exists(Path.Combine(outputFolder, BundleIndex.FileName)) && plans.All(plan => IsWhole(plan, state)))
            return Report(0, 0);

        var missing = sources.Where(source => cache.Find(source.Key) == null).ToList();
        var outdated = plans.Where(plan => !IsWhole(plan, state) || state.Bundles[plan.Name].Key != keys[plan.Name]).ToList();
        total = missing.Sum(source => source.Builder.Effort) + outdated.Count;
        Build(missing);

        Directory.CreateDirectory(outputFolder);
        var built = new Dictionary<Hash128, BuiltSource>();
        foreach (var source in sources)
            if (cache.Find(source.Key) is { } found)
                built.Add(source.Key, found);
        var packed = new ConcurrentDictionary<string, PackedBundle>(state.Bundles);
        Parallel.ForEach(outdated, plan =>
        {
            var whole = members[plan].Where(source => built.ContainsKey(source.Key)).ToList();
            packed[plan.Name] = Pack(plan, whole.Count == members[plan].Count ? keys[plan.Name] : "", whole);
        });

        WriteIndex(plans, members, built, packed);
        // After a fault the next build must look again.
        WriteState(new BuildState(faults.Any ? "" : key, plans.ToDictionary(plan => plan.Name, plan => packed[plan.Name])));
        cache.DropUnused(sources.Select(source => source.Key).ToHashSet());
        return Report(missing.Count, outdated.Count);
    }

    private List<Source> FindSources()
    {
        var sources = new List<Source>();
        foreach (var builder in builders)
        {
            var folder = Path.Combine(contentFolder, builder.Folder);
            if (!Directory.Exists(folder))
                continue;

            var shared = builder.SharedFiles(contentFolder).Select(Path.GetFullPath).Order(StringComparer.Ordinal).ToList();
            var maker = Hash128.Of(Encoding.UTF8.GetBytes($"{builder.GetType().Name} {builder.Version}"));
            var common = Hash128.Of([maker, .. shared.Select(HashOfFile)]);
            sources.AddRange(Directory.EnumerateFiles(folder, builder.Pattern, SearchOption.AllDirectories)
                .Where(file => !shared.Contains(Path.GetFullPath(file)))
                .Order(StringComparer.Ordinal)
                .AsParallel().AsOrdered()
                .Select(file => (File: file, Path: Path.GetRelativePath(contentFolder, file).Replace('\\', '/')))
                .Select(file => new Source(builder, file.Path, Hash128.Of([common, Hash128.Of(Encoding.UTF8.GetBytes(file.Path)), HashOfFile(file.File)]))));
        }
        return sources;
    }

    private static Hash128 HashOfFile(string file) => Hash128.Of(File.ReadAllBytes(file));

    private Dictionary<BundlePlan, List<Source>> Distribute(List<BundlePlan> plans, List<Source> sources)
    {
        var members = plans.ToDictionary(plan => plan, _ => new List<Source>());
        foreach (var source in sources)
        {
            Put(source, source.Path);
            if (source.Builder.Elsewhere is { } elsewhere)
                Put(source with { IsElsewhere = true }, elsewhere.Folder + source.Path[source.Builder.Folder.Length..]);
        }
        return members;

        void Put(Source source, string path)
        {
            if (plans.MaxBy(plan => plan.Fit(path)) is { } best && best.Fit(path) >= 0)
                members[best].Add(source);
            else
                faults.Add(source.Path, 1, $"no bundle of {BundlePlan.FileName} takes {path}");
        }
    }

    private static Hash128 KeyOf(BundlePlan plan, List<Source> sources) =>
        Hash128.Of([Hash128.Of(Encoding.UTF8.GetBytes($"{FormatVersion} {plan.Name}")), .. sources.Select(source => source.Key)]);

    private void Build(List<Source> missing) => Parallel.ForEach(Partitioner.Create(InGoodOrder(missing), EnumerablePartitionerOptions.NoBuffering), source =>
    {
        var start = Stopwatch.GetTimestamp();
        var found = new ContentFaults();
        var output = new AssetOutput();
        var file = Path.Combine(contentFolder, source.Path);
        var name = Path.ChangeExtension(source.Path, null)[(source.Builder.Folder.Length + 1)..];
        try
        {
            source.Builder.Build(new SourceFile(name, file, contentFolder, found), output);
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
    });

    /// <summary>Half of the cores begin with the sources that take longest, the others with the quick ones, so that something is finished all the time.</summary>
    private static IEnumerable<Source> InGoodOrder(List<Source> sources)
    {
        var longestFirst = sources.OrderByDescending(source => source.Builder.Effort).ToList();
        return longestFirst.Select((_, i) => i % 2 == 0 ? longestFirst[i / 2] : longestFirst[^(i / 2 + 1)]);
    }

    /// <param name="key">None while sources are missing because of their faults.</param>
    private PackedBundle Pack(BundlePlan plan, string key, List<Source> sources)
    {
        var output = new AssetOutput();
        foreach (var made in sources.GroupBy(source => source.Builder))
            made.Key.Join(plan.Name, [.. made.SelectMany(source => cache.ReadAssets(source.Key).Where(asset => source.Gives(asset.Kind)))], output);
        foreach (var twice in output.Assets.GroupBy(asset => (asset.Kind, asset.Name)).Where(same => same.Count() > 1))
            faults.Add(BundlePlan.FileName, 1, $"{plan.Name} holds {twice.Count()} assets of the kind {twice.Key.Kind} with the name '{twice.Key.Name}'");

        var file = Path.Combine(outputFolder, plan.Name + BundleRecord.Ending);
        BuildCache.WriteWhole(file, into => BundleFile.Write(into, [.. output.Assets.Select(asset => (asset.Kind, asset.Name, asset.Bytes))]));
        var bytes = File.ReadAllBytes(file);
        Advance(plan.Name);
        return new PackedBundle(key, BundleFile.ChecksumOf(new MemoryStream(bytes)), Hash128.Of(bytes).ToString(), bytes.Length);
    }

    private void WriteIndex(List<BundlePlan> plans, Dictionary<BundlePlan, List<Source>> members, Dictionary<Hash128, BuiltSource> built, IReadOnlyDictionary<string, PackedBundle> packed)
    {
        var content = plans.ToDictionary(plan => plan, plan => members[plan].Where(source => built.ContainsKey(source.Key)).ToList());
        var names = plans.ToDictionary(plan => plan, plan => content[plan].SelectMany(source => built[source.Key].Assets.Where(asset => source.Gives(asset.Kind))).ToLookup(asset => asset.Name, asset => asset.Kind));

        int[] DependenciesOf(BundlePlan plan)
        {
            var foreign = content[plan].Where(source => !source.IsElsewhere).SelectMany(source => built[source.Key].Mentions).Where(mention => !Mentions.IsAmong(mention, names[plan])).ToHashSet();
            // The first bundle that has an asset gives it: earlier ones are needed anyway.
            return [.. foreign.Select(mention => plans.Find(other => !other.OnDemand && Mentions.IsAmong(mention, names[other]))).OfType<BundlePlan>().Distinct().Select(other => other.Id).Order()];
        }

        string[] ScenesOf(BundlePlan plan) => [..
            from source in members[plan]
            where source.Builder is SceneBuilder
            let name = Path.ChangeExtension(source.Path, null)
            orderby Array.FindIndex(plan.Folders, folder => name.StartsWith(folder, StringComparison.Ordinal))
            select name[(SceneBuilder.Name.Length + 1)..]];

        var index = new BundleIndex([..
            from plan in plans
            let file = packed[plan.Name]
            select new BundleRecord(plan.Id, plan.Name, plan.Delivery, file.Hash, file.Checksum, file.Size, DependenciesOf(plan), ScenesOf(plan))]);
        index.Write(outputFolder);

        // The folder goes to players as it is, so what former builds have left must not stay.
        var expected = index.Bundles.Select(bundle => bundle.FileName).Append(BundleIndex.FileName).ToHashSet();
        foreach (var file in new DirectoryInfo(outputFolder).EnumerateFiles().Where(file => !expected.Contains(file.Name)))
            file.Delete();
    }

    private bool IsWhole(BundlePlan plan, BuildState state) =>
        state.Bundles.TryGetValue(plan.Name, out var packed) && new FileInfo(Path.Combine(outputFolder, plan.Name + BundleRecord.Ending)) is { Exists: true } file && file.Length == packed.Size;

    private BuildState ReadState()
    {
        var file = Path.Combine(buildFolder, "state.json");
        try
        {
            if (File.Exists(file) && JsonConvert.DeserializeObject<BuildState>(File.ReadAllText(file)) is { Bundles: not null } state)
                return state;
        }
        catch (JsonException)
        {
            // It only saves work: without it all bundles are packed again.
        }
        return new BuildState("", []);
    }

    private void WriteState(BuildState state) =>
        BuildCache.WriteWhole(Path.Combine(buildFolder, "state.json"), file => file.Write(Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(state, Newtonsoft.Json.Formatting.Indented))));

    private void Advance(string finished, int effort = 1) => progress?.Invoke(new BuildProgress(Interlocked.Add(ref done, effort), total, finished));
}
