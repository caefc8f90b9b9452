/*
 * Adds a sound to a visual effect. CVisualEffect.Spawn plays it as the effect starts, and both
 * overrides register it beside what the base registers.
 */
using Engine;

namespace Client;

/// <summary>An effect that is heard too.</summary>
public sealed class CAudioVisualEffectConfig : CVisualEffectConfig
{
    [Authored] private CAudioClipConfig audio = null!;

    public CAudioClipConfig Audio => audio;

    public override void RegisterPoolData(CPoolData poolData, int count)
    {
        base.RegisterPoolData(poolData, count);
        poolData.AddAudioClip(audio);
    }

    public override void RegisterData(CBundleData bundleData)
    {
        base.RegisterData(bundleData);
        // The base adds only the bundle of the effect's template.
        audio.RegisterData(bundleData);
    }
}
