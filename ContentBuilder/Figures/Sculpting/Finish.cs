using System.Numerics;

namespace ContentBuilder;

/// <summary>Colour and surface of a piece.</summary>
/// <param name="Color">Red, green and blue as seen on screen, 0 to 1.</param>
/// <param name="Gloss">Strength of the highlight.</param>
/// <param name="Metal">1 mirrors the surroundings like polished steel or gold.</param>
/// <param name="Glow">1 shines by itself.</param>
internal readonly record struct Finish(Vector3 Color, float Gloss, float Metal, float Glow);
