using Engine;

namespace Client;

/// <summary>A station on the party's way through a place. The first one is where it comes in.</summary>
public sealed class CIndexedWaypoint : CWaypoint
{
    /// <summary>A battlefield, not just a point to pass.</summary>
    [Authored] private bool isCombat;

    /// <summary>Which of the layouts of its kind lies here.</summary>
    [Authored] private int layoutVariantIndex;

    public bool IsCombat => isCombat;
    public int LayoutVariantIndex => layoutVariantIndex;
}
