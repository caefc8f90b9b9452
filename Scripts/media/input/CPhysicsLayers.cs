/*
 * Turns named layers into bit masks, which the click ray of CInputController uses to meet only
 * fighters and places.
 */
using Engine;

namespace Client;

/// <summary>What clicks in a fight can hit.</summary>
public static class CPhysicsLayers
{
    public static int DefaultLayer => Layers.Index("Default");

    /// <summary>Fighters.</summary>
    public static int ModelLayer => Layers.Index("Model");

    /// <summary>Empty places.</summary>
    public static int PositionLayer => Layers.Index("Position");

    /// <summary>
    /// The index is a bit position: index 3 gives 8.
    /// </summary>
    public static int DefaultLayerMask => 1 << DefaultLayer;
    public static int ModelLayerMask => 1 << ModelLayer;
    public static int PositionLayerMask => 1 << PositionLayer;
    /// <summary>
    /// Joins both bits: indexes 3 and 6 would give 8 + 64 = 72.
    /// </summary>
    public static int TargetableLayerMask => ModelLayerMask | PositionLayerMask;
}
