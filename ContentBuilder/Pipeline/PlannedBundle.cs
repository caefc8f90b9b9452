using System.Text;
using Engine;

namespace ContentBuilder;

/// <summary>A bundle with the sources that go into it.</summary>
internal sealed record PlannedBundle(BundlePlan Plan, IReadOnlyList<KeyedSource> Sources)
{
    /// <summary>Raise it when bundles of the same assets are written in another way.</summary>
    private const int FormatVersion = 1;

    public string Name => Plan.Name;

    /// <summary>Changes with everything that the bundle's file depends on.</summary>
    public string Key { get; } =
        Hash128.Of([Hash128.Of(Encoding.UTF8.GetBytes($"{FormatVersion} {Plan.Name}")), .. Sources.Select(source => source.Key)]).ToString();

    /// <summary>Changes with everything that bundles and index depend on.</summary>
    public static string KeyOf(IEnumerable<PlannedBundle> bundles) => Hash128.Of(Encoding.UTF8.GetBytes(string.Join('\n',
        from bundle in bundles
        let plan = bundle.Plan
        select $"{plan.Id} {plan.Name} {plan.Delivery} {plan.OnDemand} {string.Join(' ', plan.Folders)} {bundle.Key}"))).ToString();
}
