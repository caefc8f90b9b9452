using Engine;

namespace ContentBuilder;

/// <summary>Finds out what the index says about bundles: their scenes, and which others they need.</summary>
internal sealed class BundleIndexer
{
    private readonly IReadOnlyList<PlannedBundle> bundles;
    private readonly IReadOnlyDictionary<Hash128, BuiltSource> built;

    /// <summary>For each bundle the names of its assets, with their kinds.</summary>
    private readonly Dictionary<PlannedBundle, ILookup<string, string>> names;

    /// <param name="built">Sources with faults are missing.</param>
    public BundleIndexer(IReadOnlyList<PlannedBundle> bundles, IReadOnlyDictionary<Hash128, BuiltSource> built)
    {
        this.bundles = bundles;
        this.built = built;
        names = bundles.ToDictionary(bundle => bundle, NamesIn);
    }

    public BundleIndex Index(IReadOnlyDictionary<string, PackedBundle> packed, bool isComplete) => new([..
        from bundle in bundles
        let plan = bundle.Plan
        let file = packed[plan.Name]
        select new BundleRecord(plan.Id, plan.Name, plan.Delivery, file.Hash, file.Checksum, file.Size, DependenciesOf(bundle), ScenesOf(bundle))], isComplete);

    private ILookup<string, string> NamesIn(PlannedBundle bundle) => (
        from source in bundle.Sources
        where built.ContainsKey(source.Key)
        from asset in built[source.Key].Assets
        where source.Gives(asset.Kind)
        select asset).ToLookup(asset => asset.Name, asset => asset.Kind);

    private int[] DependenciesOf(PlannedBundle bundle)
    {
        var foreign = bundle.Sources
            .Where(source => !source.IsElsewhere && built.ContainsKey(source.Key))
            .SelectMany(source => built[source.Key].Mentions)
            .Where(mention => !Mentions.IsAmong(mention, names[bundle]))
            .ToHashSet();
        return [.. foreign.Select(FindGiver).OfType<PlannedBundle>().Select(giver => giver.Plan.Id).Distinct().Order()];
    }

    /// <summary>The first bundle that has an asset gives it: earlier ones are needed anyway.</summary>
    private PlannedBundle? FindGiver(string mention) =>
        bundles.FirstOrDefault(other => !other.Plan.OnDemand && Mentions.IsAmong(mention, names[other]));

    /// <summary>In the order in which the plan names them.</summary>
    private static string[] ScenesOf(PlannedBundle bundle) => [..
        from source in bundle.Sources
        where source.Builder is SceneBuilder
        orderby Array.FindIndex(bundle.Plan.Folders, folder => source.Path.StartsWith(folder, StringComparison.Ordinal))
        select source.Name];
}
