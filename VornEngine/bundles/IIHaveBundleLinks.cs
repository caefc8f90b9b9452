namespace VornEngine;

/// <summary>An asset that knows which assets of bundles it needs.</summary>
public interface IIHaveBundleLinks
{
    SBundleLink[] GetBundleLinks();
}
