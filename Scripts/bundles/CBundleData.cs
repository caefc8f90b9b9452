namespace Client;

/// <summary>The bundles that a scene or a menu needs, collected from all the configs it will use.</summary>
public sealed class CBundleData(CSkillConfigManager skillConfigManager, CBuffConfigManager buffConfigManager)
{
    private readonly HashSet<int> bundles = [];

    /// <summary>Lead the collecting configs to others.</summary>
    public CSkillConfigManager SkillConfigManager { get; } = skillConfigManager;

    public CBuffConfigManager BuffConfigManager { get; } = buffConfigManager;

    public void Setup(int[] bundles) => this.bundles.UnionWith(bundles);

    /// <param name="bundleId">0 for what is always at hand.</param>
    public void AddBundle(int bundleId)
    {
        if (bundleId != 0)
            bundles.Add(bundleId);
    }

    public int[] GetBundles() => [.. bundles];

    public void Clear() => bundles.Clear();
}
