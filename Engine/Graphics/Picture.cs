namespace Engine;

/// <summary>Pixels in memory: red, green, blue and alpha, from the lowest row up.</summary>
public sealed record Picture(int Width, int Height, byte[] Pixels);
