/*
 * Ties a marker id to the bundle link of its marker and lists that link for bundle loading.
 */
using Engine;
using VornEngine;

namespace Client;

public sealed class CMarkerConfig : CConfig<EMarkerId>, IIHaveBundleLinks
{
    [Authored] private SBundleLink markerLink;

    public SBundleLink MarkerLink => markerLink;

    public SBundleLink[] GetBundleLinks() => [markerLink];
}
