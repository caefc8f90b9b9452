using System.Numerics;

namespace ContentBuilder;

/// <summary>A soft ball of colour: it tints the surface that it touches.</summary>
internal readonly record struct Stain(Vector3 Center, Vector3 Radii, Vector3 Color, float Strength);
