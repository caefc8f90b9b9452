/*
 * Ties a common effect to the look it shows and to the delay that CVisualEffectProvider sets after
 * spawning it.
 */
using Engine;
using VornEngine;

namespace Client;

public sealed class CCommonVisualEffectConfig : CConfig<ECommonVisualEffect>
{
    [Authored] private CVisualEffectConfig visualConfig = null!;

    /// <summary>Seconds of game time until it shows.</summary>
    [Authored] private float delay;

    public CVisualEffectConfig VisualConfig => visualConfig;
    public float Delay => delay;
}
