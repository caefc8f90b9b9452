using System.Numerics;

namespace Engine;

/// <summary>A bone that swings behind the body or never rests: a cape, a tail, a tentacle, a wing.</summary>
public sealed class LooseBone
{
    [Authored] public Transform Bone { get; private set; } = null!;

    /// <summary>Where the bone ends, seen from its joint.</summary>
    [Authored] public Vector3 Tip { get; private set; }

    /// <summary>0 is stiff; at 1 it trails far behind.</summary>
    [Authored] public float Looseness { get; private set; }

    /// <summary>Largest turn to either side in degrees.</summary>
    [Authored] public Vector3 Sway { get; private set; }

    /// <summary>Largest way to either side.</summary>
    [Authored] public Vector3 Drift { get; private set; }

    /// <summary>Seconds from one side to the other and back.</summary>
    [Authored] public float Period { get; private set; } = 2;

    /// <summary>Where in the period the bone starts, 0 to 1: neighbours follow one another.</summary>
    [Authored] public float Phase { get; private set; }

    /// <summary>Degrees a second around y.</summary>
    [Authored] public float Spin { get; private set; }

    internal Quaternion Turn;
    internal Vector3 Place;
    internal Quaternion ShownTurn;
    internal Vector3 ShownPlace;
    internal Vector3 TipNow;
    internal Vector3 Speed;
    internal bool IsStarted;
}
