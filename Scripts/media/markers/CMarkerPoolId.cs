/*
 * Identifies a pooled marker by its EMarkerId and places it in the scene.
 */
using System.Numerics;
using Engine;

namespace Client;

public sealed class CMarkerPoolId : CQrPoolIdBase<EMarkerId>
{
    [Authored] private EMarkerId markerId;

    /// <summary>
    /// The enum's number is the id, so Bad gives 3; renumbering changes it.
    /// </summary>
    public override int GetId() => (int)markerId;

    /// <param name="direction">What it looks along.</param>
    public void SetTransform(Vector3 position, Vector3 direction)
    {
        Transform.Position = position;
        Transform.Rotation = Rotations.Look(direction);
    }
}
