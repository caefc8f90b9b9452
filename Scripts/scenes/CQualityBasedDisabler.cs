/*
 * Keeps its object active only at minQuality or above, by the order of EQuality's values.
 */
using Engine;

namespace Client;

/// <summary>Leaves out what plainer pictures can do without.</summary>
public sealed class CQualityBasedDisabler : Component
{
    [Authored] private EQuality minQuality;

    private void Ctor(CQualityWatcher qualityWatcher)
    {
        Listen(qualityWatcher.OnChange, Apply);
        // OnChange tells of later changes, so the present quality is applied here.
        Apply(qualityWatcher.CurrentQuality);
    }

    private void Apply(EQuality quality) => Object.SetActive(quality >= minQuality);
}
