using System.Numerics;

namespace ContentBuilder;

/// <summary>An arm or leg: two bones that are bent so that the end gets where the pose wants it.</summary>
/// <param name="Bends">Direction in which the elbow or knee points.</param>
/// <param name="Planted">The end keeps its place on the ground while the body moves (feet); otherwise it moves along (hands).</param>
internal sealed record Limb(int Upper, int Lower, int End, Vector3 Bends, bool Planted, float Length);
