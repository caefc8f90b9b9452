/*
 * Holds optional overrides for how a sound source fades with distance. Each value counts only
 * while its flag is set: SetSettings writes those to the wrapper and leaves its other values
 * alone.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>How far a sound of the scene carries.</summary>
public sealed class CAudioSettingsConfig : Asset
{
    [Authored] private bool changeRolloff;
    [Authored] private Rolloff rolloff;
    [Authored] private bool changeMinDistance;
    [Authored] private float minDistance = 1;
    [Authored] private bool changeMaxDistance;
    [Authored] private float maxDistance = 500;

    public bool ChangeRolloff => changeRolloff;
    public Rolloff Rolloff => rolloff;
    public bool ChangeMinDistance => changeMinDistance;
    public float MinDistance => minDistance;
    public bool ChangeMaxDistance => changeMaxDistance;
    public float MaxDistance => maxDistance;

    public void SetSettings(CAudioSourceWrapper pWrapper)
    {
        // With only changeMaxDistance set, the wrapper gets maxDistance, 500 unless authored, and
        // keeps its own rolloff and minimum.
        if (changeRolloff)
            pWrapper.SetRolloff(rolloff);
        if (changeMinDistance)
            pWrapper.SetMinDistance(minDistance);
        if (changeMaxDistance)
            pWrapper.SetMaxDistance(maxDistance);
    }
}
