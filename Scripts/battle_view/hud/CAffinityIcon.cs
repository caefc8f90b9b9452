/*
 * Shows an affinity as a coloured background with an icon, which is tinted as well if the caller
 * asks for it.
 */
using Engine;

namespace Client;

public sealed class CAffinityIcon : Component
{
    [Authored] private Image affinityColorBg = null!;
    [Authored] private Image affinityIcon = null!;

    public void Set(CAffinity affinity, bool changeIconColor)
    {
        affinityColorBg.Color = affinity.Color;
        affinityIcon.Sprite = affinity.Icon;
        if (changeIconColor)
            affinityIcon.Color = affinity.Color;
    }
}
