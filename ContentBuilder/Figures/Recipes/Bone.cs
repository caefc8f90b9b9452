using System.Numerics;

namespace ContentBuilder;

/// <summary>A joint at rest. Bones are not turned at rest, so a pose only holds what differs from it.</summary>
/// <param name="Parent">Index of the parent, -1 for the root; parents come first.</param>
/// <param name="Tip">Where the bone ends, seen from its joint; zero for bones without a length.</param>
/// <param name="Looseness">0 is stiff; more lets the bone swing behind the movement of its parent.</param>
/// <param name="Owner">The part that has brought the bone along, or the body.</param>
/// <param name="Facing">Which way is forward for the bone: outwards for bones in a ring.</param>
internal sealed record Bone(
    string Name, int Parent, string Owner, Vector3 Joint, Vector3 Tip, BoneFrame Frame, float Looseness, Quaternion Facing, Drift Drift);

/// <summary>The movement that a bone never stops: a tentacle waves, a wing beats, a rock circles.</summary>
/// <param name="Turn">Largest turn to either side in degrees.</param>
/// <param name="Move">Largest way to either side.</param>
/// <param name="Period">Seconds from one side to the other and back.</param>
/// <param name="Phase">Where in the period the bone starts, 0 to 1: neighbours follow one another.</param>
/// <param name="Spin">Degrees per second around Y.</param>
internal readonly record struct Drift(Vector3 Turn, Vector3 Move, float Period, float Phase, float Spin)
{
    public bool Any => Turn != Vector3.Zero || Move != Vector3.Zero || Spin != 0;
}
