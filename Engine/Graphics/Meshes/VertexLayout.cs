namespace Engine;

public enum VertexPartType
{
    Float,
    UnsignedByte,
    SignedByte,
    UnsignedShort,
}

/// <summary>One input of a vertex program: its location, how many numbers it has and where they lie in the vertex.</summary>
public readonly record struct VertexPart(int Location, int Count, VertexPartType Type, bool Normalized, int Offset);

public sealed record VertexLayout(int Stride, params VertexPart[] Parts);
