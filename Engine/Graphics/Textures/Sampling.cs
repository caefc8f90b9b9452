namespace Engine;

public enum Filter
{
    Point,
    Linear,
    /// <summary>Linear, with smaller copies for surfaces that are far away.</summary>
    Mipmaps,
}

public enum Wrap
{
    Clamp,
    Repeat,
}
