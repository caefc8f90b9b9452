using Engine;
using VornEngine;

namespace Client;

/// <summary>The object that carries a fighter, before it wears a figure.</summary>
public sealed class CAgentConfig : CConfig<EAgentId>, IIHaveBundleLinks
{
    [Authored] private SBundleLink prefabLink;

    public SBundleLink PrefabLink => prefabLink;

    public SBundleLink[] GetBundleLinks() => [prefabLink];
}
