using Engine;

namespace VornEngine;

/// <summary>A bundle of the table.</summary>
public sealed class CBundleInfo(CAssetBundleBase vornBundle)
{
    public CAssetBundleBase VornBundle { get; } = vornBundle;

    /// <summary>Null while it is not open.</summary>
    public Bundle? Bundle => Bundle.Loaded.FirstOrDefault(open => open.Name == VornBundle.Name);

    public bool IsLoaded => Bundle != null;
}
