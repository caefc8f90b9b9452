namespace Engine;

public enum PixelFormat
{
    Rgba8,
    Grey8,
    /// <summary>Sixteen-bit floats, for light that is brighter than white.</summary>
    Rgba16F,
    /// <summary>No colours at all: a target that keeps only depths, such as a shadow map.</summary>
    None,
}
