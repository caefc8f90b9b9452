using System.Numerics;

namespace ContentBuilder;

/// <summary>A small light: baked into everything around it and seen as a soft glow in the air.</summary>
/// <param name="Color">Paint colour.</param>
/// <param name="Reach">How far it lights its surroundings.</param>
/// <param name="Glow">Size of the halo; 0 for none.</param>
internal readonly record struct Lamp(Vector3 At, Vector3 Color, float Reach, float Glow);
