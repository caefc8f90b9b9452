using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The formations for fights of one size.</summary>
public sealed class CFightLayoutConfig : CConfig<EFightLayout>, IIHaveBundleLinks
{
    /// <summary>What lies at the battlefields of a place, by the variant that the place asks for.</summary>
    [Authored] private SBundleLink[] combatVariants = [];

    /// <summary>What lies at the stations between them.</summary>
    [Authored] private SBundleLink[] moveVariants = [];

    [Authored] private float cameraDistance;

    public float CameraDistance => cameraDistance;

    public SBundleLink GetCombatVariant(int index) => Get(combatVariants, index, "combat");

    public SBundleLink GetMoveVariant(int index) => Get(moveVariants, index, "move");

    public SBundleLink[] GetBundleLinks() => [.. combatVariants, .. moveVariants];

    private static SBundleLink Get(SBundleLink[] variants, int index, string kind)
    {
        if (index >= 0 && index < variants.Length)
            return variants[index];

        CDebug.LogError($"Fight Layout does not contain {kind} variant {index}", ELogCategory.Harlo);
        return variants[0];
    }
}
