using Engine;

namespace VornEngine;

/// <summary>An asset and the bundle that holds it.</summary>
public struct SBundleLink(int bundleId, SBundleObject o)
{
    [Authored] public int BundleId = bundleId;
    [Authored] public SBundleObject Object = o;
}
