using System.Numerics;

namespace ContentBuilder;

/// <summary>Whose colour lights the rim of a figure.</summary>
internal enum Glow
{
    None,
    Fire,
    Water,
    Air,
    Aether,
}

internal static class GlowColors
{
    /// <summary>In linear light.</summary>
    public static Vector3 Color(this Glow glow) => glow switch
    {
        Glow.Fire => new Vector3(1.2f, 0.42f, 0.12f),
        Glow.Water => new Vector3(0.2f, 0.6f, 1.2f),
        Glow.Air => new Vector3(0.55f, 1, 0.75f),
        Glow.Aether => new Vector3(0.8f, 0.35f, 1.2f),
        _ => Vector3.Zero,
    };
}
