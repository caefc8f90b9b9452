using System.Globalization;
using Engine;

namespace ContentBuilder;

/// <summary>One entry of Bundles.xml: which folders below Content go into which bundle.</summary>
/// <param name="Folders">Folders or single sources, such as <c>Sprites/Heroes</c>. The longest one that fits a source gets it.</param>
/// <param name="OnDemand">Whoever uses such a bundle names it, so it is never a dependency.</param>
/// <param name="IsFirst">New players need it for their first fight.</param>
internal sealed record BundlePlan(int Id, string Name, string[] Folders, BundleDelivery Delivery, bool OnDemand, bool IsFirst)
{
    public const string FileName = "Bundles.xml";

    public static List<BundlePlan> Read(string contentFolder, ContentFaults faults)
    {
        var plans = new List<BundlePlan>();
        if (ContentElement.Parse(File.ReadAllText(Path.Combine(contentFolder, FileName)), FileName, faults) is not { } root)
            return plans;

        foreach (var entry in root.Children)
        {
            var plan = new BundlePlan(entry.Whole("id", 0), entry.Text("name"), entry.Words("folders"), entry.Choice("delivery", BundleDelivery.Local), entry.Flag("onDemand"),
                entry.Flag("first"));
            if (plans.Find(other => other.Id == plan.Id || other.Name == plan.Name) is { } same)
                entry.Fault(string.Create(CultureInfo.InvariantCulture, $"bundle {plan.Id} '{plan.Name}' has the id or name of bundle {same.Id} '{same.Name}'"));
            else
                plans.Add(plan);
        }
        root.CheckAllRead();
        return plans;
    }

    /// <summary>How well a source fits: the length of the longest folder around it; -1 when it does not belong here.</summary>
    public int Fit(string path) => Folders
        .Where(folder => path.StartsWith(folder, StringComparison.Ordinal) && (path.Length == folder.Length || path[folder.Length] is '/' or '.'))
        .Select(folder => folder.Length)
        .DefaultIfEmpty(-1)
        .Max();
}
